/*
 * Pins down how single keys of many record types are read from XML. Each row builds one record
 * with ID 7 from a few child elements, lets Show follow a dotted path to a field and compares the
 * printed text, in which lists stand in brackets and maps as key=value. The theories fall into
 * three groups by outcome: keys that yield a value, faults that stop the record with a
 * DataException, and faults that are logged while the record lives on. Which group a fault belongs
 * to depends on the key, so a new row has to go to the right theory.
 */
namespace Orvane.Tests;

/// <summary>The keys that are more than one number with a default.</summary>
public sealed class RecordReadingTests : RecordTest
{
    /// <summary>
    /// UpgradeMaxLevel fills six slots by repeating its last number, so "10, 20" gives 10 and five
    /// times 20; an unreadable entry counts as 0 there. Lists differ on bad entries: SkinID starts
    /// with the record's own 7 and keeps x as 0, while QuestID drops it. Options are ordered by
    /// number, not by text or position, so Option2 comes before Option10. The text of an AddItem
    /// wins over its ID attribute, and a Decompose ID counts only when the element says true. The
    /// lifetime of an AddItem is read only from the spelling MInutes.
    /// </summary>
    [Theory]
    [InlineData("", "spriteDrop", "Items/item_7_D.png")]
    [InlineData("<Sprite>a.png</Sprite>", "spriteDrop", "null")]
    [InlineData("<UpgradeMaxLevel>10, 20</UpgradeMaxLevel>", "upgradeMaxLevels", "[10 20 20 20 20 20]")]
    [InlineData("<UpgradeMaxLevel>x,5</UpgradeMaxLevel>", "upgradeMaxLevels", "[0 5 5 5 5 5]")]
    [InlineData("<UpgradeMaxLevel />", "upgradeMaxLevels", "[]")]
    [InlineData("<SkinID>5,x</SkinID>", "SkinIDs", "[7 5 0]")]
    [InlineData("<QuestID>3,x,4</QuestID>", "QuestIDs", "[3 4]")]
    [InlineData("<MinAttack>12</MinAttack>", "maxAttack", "12")]
    [InlineData("<Type>pet</Type>", "petType", "PET")]
    [InlineData("<Type>WEAPON</Type><PetType>RIDE</PetType>", "petType", "UNKNOWN")]
    [InlineData("<Decompose ID='77'>true</Decompose>", "decomposeID", "77")]
    [InlineData("<Decompose ID='77' />", "decomposeID", "-1")]
    [InlineData("<AddEventMission />", "EventMissionIDs", "[-1]")]
    [InlineData("<Material ID='3'><Tag>rare</Tag></Material>", "Materials.tag", "[RARE]")]
    [InlineData("<AddOption Type='dex' /><AddOption Type='?' />", "AddOptions.id", "[2 0]")]
    [InlineData("<Option10>INT</Option10><Option2>STR</Option2><Option91 />", "OptionDataMap.options", "[[STR INT] []]")]
    [InlineData("<RegisterOption2List>DEX</RegisterOption2List><Option1Stat />", "OptionDataMap.options", "[[] [DEX]]")]
    [InlineData("<Option3>HP</Option3><Option3Stat>2.5</Option3Stat>", "OptionDataMap.optionStats", "[[2.5] []]")]
    [InlineData("<AddSkillStatID ID='-5' /><AddSkillStatID Job='thief' ID='9' />", "addSkillStatResourceIDMap", "[2=[9]]")]
    [InlineData("<Friendly_Material Step='2' ID='4' />", "PetFriendlyStepData.materials.id", "[[] [] [4] []]")]
    [InlineData("<AddItem ID='5'> 1001 </AddItem><AddItem ID='5' /><AddItem OptionName='str' />", "AddItems.id", "[1001 5 1]")]
    [InlineData("<AddItem Minutes='30' /><AddItem MInutes='30' />", "AddItems.minutes", "[-1 30]")]
    [InlineData("<AddItem Gender='Male' /><AddItem Gender='M' />", "AddItems.gender", "[True null]")]
    [InlineData("<Type>CHAT_BALLOON</Type><ChatBalloon_Up Inset='1,2' />", "chatBalloon.chatBalloon_Up.inset.Y", "2")]
    public void Items(string children, string field, string expected) =>
        Assert.Equal(expected, Show(new ResourceItem(Node(children)), field));

    /// <summary>
    /// Spawn counts add up per unit over both kinds of spawn, 1 + 3 = 4, and an empty Spawn is
    /// entered as unit -1 with 0. The list of units keeps repeats and puts Spawn before QuestSpawn.
    /// RewardDay becomes a bit mask: days 3 and 5 give 8 + 32, and 33 wraps round to bit 1, because
    /// C# takes only the low five bits of an int shift count, which makes 42. A CheckCondition
    /// without a Value is dropped.
    /// </summary>
    [Theory]
    [InlineData("<ProperMinLevel>8</ProperMinLevel>", "properMaxLevel", "8")]
    [InlineData("<CastleID>3</CastleID>", "collectionMapID", "3")]
    [InlineData("<QuestSpawn UnitID='4' Count='1' /><Spawn UnitID='4' Count='3' /><Spawn />", "spawnMobCount", "[4=4 -1=0]")]
    [InlineData("<QuestSpawn UnitID='4' /><Spawn UnitID='5' /><Spawn UnitID='5' />", "spawnMobList", "[5 5 4]")]
    [InlineData("<RewardDay>33,3,5</RewardDay>", "rewardDay", "42")]
    [InlineData("<NoActivateSkills>101, x, 102</NoActivateSkills>", "noActivateSkills", "[101 102]")]
    [InlineData("<NearMap>0</NearMap><NearMap>x</NearMap><NearMap>2</NearMap>", "nearMapIDs", "[2]")]
    [InlineData("<Tone>1,2,3,0.5,x</Tone>", "tone.W", "0.5")]
    [InlineData("<CheckCondition Type='job' Value='2' /><CheckCondition Type='JOB' />", "checkConditions.conditions", "[JOB=2]")]
    public void Maps(string children, string field, string expected) =>
        Assert.Equal(expected, Show(new ResourceMap(Node(children)), field));

    /// <summary>
    /// Sizes are derived when only the sprite's measure is given: width 100 gives a block of 50,
    /// and a collider height of 25 is halved to 12 with the fraction cut off. A Time of 0 is raised
    /// to 0.01. Repeated shop items are removed within a category, but a category without items
    /// keeps its empty list. A disabled MinimapIcon is null, whereas an empty one exists with size
    /// 100.
    /// </summary>
    [Theory]
    [InlineData("<Width>100</Width>", "blockWidth", "50")]
    [InlineData("<Height>80</Height>", "blockOffsetHeight", "20")]
    [InlineData("<Height>30</Height>", "blockHeight", "24")]
    [InlineData("<ColliderHeight>25</ColliderHeight>", "colliderOffsetHeight", "12")]
    [InlineData("<Time>0</Time>", "time", "0.01")]
    [InlineData("<Name>Coil</Name>", "anotherName", "Coil")]
    [InlineData("<ShopItem Category='1'>5, 6, 5</ShopItem><ShopItem Category='2' />", "shopItemsByCategory", "[1=[5 6] 2=[]]")]
    [InlineData("<SellShopItem>3,x,4</SellShopItem>", "sellShopAllItems", "[3 4]")]
    [InlineData("<MinimapIcon Enable='false' />", "minimapIcon", "null")]
    [InlineData("<MinimapIcon />", "minimapIcon.size", "100")]
    public void Units(string children, string field, string expected) =>
        Assert.Equal(expected, Show(new ResourceUnit(Node(children)), field));

    /// <summary>
    /// MaxBuyCount is held between 1 and 999. A time with an offset is converted to UTC, so 05:00
    /// at +09:00 becomes 20:00 on the day before; without an offset it stays as written. Original
    /// prices and discounts are worked out from each other: 80 at 20 percent off comes from 80 /
    /// 0.8 = 100, and 80 against 100 is 20 percent. An original price of 0 gives a discount of 0.
    /// ClanAddItem counts by Amount, not Count, and follows the plain items.
    /// </summary>
    [Theory]
    [InlineData("<MaxBuyCount>0</MaxBuyCount>", "maxBuyCount", "1")]
    [InlineData("<MaxBuyCount>5000</MaxBuyCount>", "maxBuyCount", "999")]
    [InlineData("<IconSize X='80' />", "iconSizeY", "125")]
    [InlineData("<BeginAt>2021-03-04T05:00:00+09:00</BeginAt>", "beginAt", "03/03/2021 20:00:00")]
    [InlineData("<EndAt>2021-03-04 05:00:00</EndAt>", "endAt", "03/04/2021 05:00:00")]
    [InlineData("<ClanAddItem Count='3' Amount='5' /><AddItem Count='3' /><AddItem />", "totalAddItems.count", "[3 1 5]")]
    [InlineData("", "buyLimit.maxCount", "-1")]
    [InlineData("<BuyLimit MaxCount='-4' />", "buyLimit.maxCount", "1")]
    [InlineData("<Banner ButtonArray='vertical' /><Banner ButtonArray='VERTICAL' />", "banners.lanscapeButton", "[True False]")]
    [InlineData("<Payment Count='100,x,300' />", "payment.counts", "[100 300]")]
    [InlineData("<Payment Count='80' DiscountPercent='20' />", "payment.originalCounts", "[100]")]
    [InlineData("<Payment Count='80,5,5' OriginalCount='100,0' />", "payment.discountPercents", "[20 0]")]
    public void ShopProducts(string children, string field, string expected) =>
        Assert.Equal(expected, Show(new ResourceShopProduct(Node(children)), field));

    /// <summary>
    /// Missions are sorted by ID, and a repeated ShopNPC unit keeps the last value. An absent
    /// SideChain has volume 0, but one without a volume has -1. Buff stats start with two slots
    /// filled from other keys, so an AddStatList entry lands third, and its Value element wins over
    /// the attribute. The craft percentage is the share of results that are not FAIL: 1 / (3 + 1) =
    /// 25.
    /// </summary>
    [Theory]
    [InlineData(typeof(ResourceTile), "", "sprite", "Maps/Tiles/Housing/tile_7.png")]
    [InlineData(typeof(ResourceClanFlag), "<Sprite_Frame />", "sprite_Frame", "Clans/guild_flag_frame_7.png")]
    [InlineData(typeof(ResourceClanFlagColor), "", "color", "#000000FF")]
    [InlineData(typeof(ResourceClanBenefit), "<DailyReward><AddItem /></DailyReward>", "daily.count", "[0]")]
    [InlineData(typeof(ResourceHistory), "<Complete Param1='3,,5' />", "completeParam1List", "[3 5]")]
    [InlineData(typeof(ResourcePackage), "<Mission ID='2' /><Mission ID='1' />", "missionMap.id", "[1 2]")]
    [InlineData(typeof(ResourceItemCache), "<ShopNPC UnitID='1'>2</ShopNPC><ShopNPC UnitID='1'>3</ShopNPC>", "shopNPC", "[1=3]")]
    [InlineData(typeof(ResourceSound), "", "sideChain.volume", "0")]
    [InlineData(typeof(ResourceSound), "<SideChain />", "sideChain.volume", "-1")]
    [InlineData(typeof(ResourceSkillEffect), "<SkillID>-4</SkillID><SkillID> 15 </SkillID>", "skillIDs", "[15]")]
    [InlineData(typeof(ResourceSkill), "<TargetType>enemy,party</TargetType>", "targetType.Value", "5")]
    [InlineData(typeof(ResourceSkill), "<TargetType>ENEMY, SELF</TargetType>", "targetType.Value", "1")]
    [InlineData(typeof(ResourceBuff), "<AddStatList><Stat>str</Stat></AddStatList>", "addStats.stat", "[UNKNOWN UNKNOWN STR]")]
    [InlineData(typeof(ResourceBuff), "<Param2>4</Param2><AddStatList Value='15' />", "addStats.value", "[0 4 15]")]
    [InlineData(typeof(ResourceBuff), "<AddStatList Value='0'><Value>-3</Value></AddStatList>", "addStats.value", "[0 0 -3]")]
    [InlineData(typeof(ResourceCraft), "<Result Type='FAIL' Ratio='3' /><Result Type='GREAT' Ratio='1' />", "percent", "25")]
    [InlineData(typeof(ResourceCraft), "<Result Type='FAIL' /><GoodItem /><FailItem ID='2' />", "allResultItems.id", "[2]")]
    public void OtherRecords(Type kind, string children, string field, string expected) =>
        Assert.Equal(expected, Show(Build(kind, children), field));

    /// <summary>
    /// These faults end the whole record, and the message must name the record and the key. Besides
    /// unreadable values they include repeats where one entry is allowed, such as two Materials
    /// with the same Index, and a missing required key, as in the last row. An option without a
    /// usable stat is reported under Option1.
    /// </summary>
    [Theory]
    [InlineData(typeof(ResourceItem), "<Category Main='Weapon' />", "Main")]
    [InlineData(typeof(ResourceItem), "<NameTagInset>1,2,3</NameTagInset>", "NameTagInset")]
    [InlineData(typeof(ResourceItem), "<Summon_Energy_Material>1,x</Summon_Energy_Material>", "Summon_Energy_Material")]
    [InlineData(typeof(ResourceItem), "<SkinColors>FFFFFF,GG0000</SkinColors>", "SkinColors")]
    [InlineData(typeof(ResourceItemSet), "<Effect Count='2'><Option1>str</Option1><Option1Stat /></Effect>", "Option1")]
    [InlineData(typeof(ResourceMap), "<Buff>x</Buff>", "Buff")]
    [InlineData(typeof(ResourceUnit), "<ShopItem>1,,2</ShopItem>", "ShopItem")]
    [InlineData(typeof(ResourceSkill), "<BuffIDList />", "BuffIDList")]
    [InlineData(typeof(ResourceSkill), "<DistanceFactor Distance='1' />", "Value")]
    [InlineData(typeof(ResourceSkill), "<PopupItems><PopupItem /><PopupItem /></PopupItems>", "PopupItem")]
    [InlineData(typeof(ResourceSound), "<SubItem><Volume /></SubItem>", "Volume")]
    [InlineData(typeof(ResourceCraft), "<Material Index='1' ID='2' /><Material Index='1' ID='2' />", "Material")]
    [InlineData(typeof(ResourceDecompose), "<AddItem Level='1' /><AddItem Level='1' />", "AddItem")]
    [InlineData(typeof(ResourceEnchant), "<Type>WEAPON,x</Type>", "Type")]
    [InlineData(typeof(ResourceArenaSeason), "", "TierRatingTable")]
    public void AMalformedKeyFailsItsRecordByName(Type kind, string children, string key) =>
        Assert.Contains($"ID 7, {key}:", Assert.Throws<DataException>(() => Build(kind, children)).Message);

    /// <summary>
    /// The value 2147483648 is one more than an int can hold and reads as 0. Friendly_Reward has
    /// slots 0 to 3, so Step 4 fits nowhere. A faulty AddItem ends its list: the item before it is
    /// kept and the empty one after it is lost. A bad X in IconSize also costs the valid Y.
    /// </summary>
    [Theory]
    [InlineData(typeof(ResourceItem), "<CashMoneyPrice>2147483648</CashMoneyPrice>", "cashMoneyPrice", "0")]
    [InlineData(typeof(ResourceItem), "<Friendly_Reward Step='4' />", "PetFriendlyStepData.Reward", "[null null null null]")]
    [InlineData(typeof(ResourceUnit), "<Defense>7.5</Defense>", "defense", "0")]
    [InlineData(typeof(ResourceShopProduct), "<AddItem ID='1' /><AddItem Count='x' /><AddItem />", "addItems.id", "[1]")]
    [InlineData(typeof(ResourceShopProduct), "<Category Order='1' /><Category Order='2' />", "categories.order", "[1]")]
    [InlineData(typeof(ResourceShopProduct), "<IconSize X='x' Y='9' />", "iconSizeY", "0")]
    [InlineData(typeof(ResourceShopProduct), "<BeginAt>soon</BeginAt>", "beginAt", "null")]
    public void AFaultThatIsSteppedOverIsLogged(Type kind, string children, string field, string expected)
    {
        Assert.Equal(expected, Show(Build(kind, children), field));
        // Single demands exactly one logged error, so a fault reported twice fails as well as one
        // passed over in silence.
        Assert.Contains("ID 7", Assert.Single(TakeErrors()));
    }
}
