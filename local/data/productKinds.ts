/*
 * Defines what kinds of products the shop can sell, as a text table that is parsed once when the
 * module loads. parseRow turns each line into a ProductKind, and a malformed line throws, so the
 * module then fails to load. createProducts filters the result by department and picks from it by
 * weight. The order of the rows matters too: the weighted pick walks through them, so moving a row
 * changes the products of a given seed.
 */
import type { Material } from './materials';
import { parseTexts } from './texts';
import type { LocalDepartment, LocalShape, LocalSizeKind, LocalTexts } from './types';

/**
 * Each group needs its own rows in DETAILS, which is typed as a Record over these names.
 */
export type DetailGroup =
  | 'top'
  | 'knit'
  | 'outer'
  | 'bottom'
  | 'dress'
  | 'under'
  | 'shoe'
  | 'bag'
  | 'accessory'
  | 'jewellery'
  | 'home'
  | 'kids';

/**
 * One row of the table. Several rows may share a shape or a category: 't-shirt' serves both adults
 * and children, and category 174 holds swimsuits and swim shorts.
 */
export type ProductKind = {
  /**
   * The id that findCategoryPath receives to place the product in the category tree.
   */
  category: number;
  /**
   * Selects the pictures of the product. Outfits also compare shapes, so two kinds with the same
   * shape don't appear in one outfit together.
   */
  shape: LocalShape;
  /**
   * A kind competes by weight only within these departments. The weights of the 'house' rows add
   * up to 100, so a candle with weight 12 is 12% of everything-else on average.
   */
  departments: readonly LocalDepartment[];
  /** How frequent this kind is, compared with the others. */
  weight: number;
  /** In US dollars. */
  price: readonly [from: number, to: number];
  /**
   * One of these is drawn for each product, with equal chances. Denim also restricts the colours.
   */
  materials: readonly Material[];
  /**
   * Decides more than the bullet points: 'outer' and 'bag' add a lining to the composition, and
   * 'jewellery' restricts the colours and leaves the material out of the name. Watches count as
   * jewellery here.
   */
  details: DetailGroup;
  /** The name of one piece. `french` is the gender of its French name, with "p" for a plural. */
  noun: LocalTexts;
  /**
   * writeProductTexts tests the first letter for the gender and the last for the plural, so 'fp'
   * is feminine plural and 'm' masculine singular.
   */
  french: 'm' | 'f' | 'mp' | 'fp';
  /** One kind of sizes for all, or one for each department. */
  sizes: LocalSizeKind | Partial<Record<LocalDepartment, LocalSizeKind>>;
};

/**
 * The words allowed in the departments column. "both" means men and women and doesn't include
 * everything-else.
 */
const DEPARTMENTS: Record<string, readonly LocalDepartment[]> = {
  both: ['men', 'women'],
  men: ['men'],
  women: ['women'],
  house: ['everything-else'],
};

/**
 * The columns: category, shape, departments, weight, price, materials, details, sizes (for all, or
 * men/women), the French form, and the noun in English, French, Japanese, Korean and Chinese.
 */
const TABLE = `
111 t-shirt both 9 60-420 cotton,linen top letter m T-Shirt|T-shirt|Tシャツ|티셔츠|T恤
112 shirt both 7 140-760 poplin,cotton,silk,linen top letter f Shirt|Chemise|シャツ|셔츠|衬衫
113 hoodie both 6 120-820 cotton top letter m Hoodie|Sweat à capuche|フーディ|후디|连帽卫衣
121 sweater both 7 180-1250 wool,cashmere,mohair,cotton knit letter m Sweater|Pull|セーター|스웨터|毛衣
122 cardigan both 4 220-1350 wool,cashmere,mohair knit double-letter m Cardigan|Cardigan|カーディガン|가디건|开衫
1311 coat both 5 620-3400 wool,cashmere outer men-numeric/women-numeric m Coat|Manteau|コート|코트|大衣
1312 trench both 3 580-2600 cotton,nylon outer men-numeric/women-numeric m Trench Coat|Trench|トレンチコート|트렌치코트|风衣
1321 jacket both 4 780-3900 leather,suede outer letter f Jacket|Veste|ジャケット|재킷|夹克
1322 denim-jacket both 3 260-1100 denim outer letter f Jacket|Veste|ジャケット|재킷|夹克
133 puffer both 4 420-2200 nylon outer letter f Down Jacket|Doudoune|ダウンジャケット|다운 재킷|羽绒服
134 blazer both 4 480-2400 wool,linen,velvet outer men-numeric/women-numeric m Blazer|Blazer|ブレザー|블레이저|西装外套
135 vest both 2 180-980 nylon,wool outer letter m Vest|Gilet|ベスト|베스트|马甲
141 trousers both 6 190-1150 wool,cotton,linen bottom men-numeric/women-numeric m Trousers|Pantalon|トラウザーズ|트라우저|长裤
142 jeans both 6 160-890 denim bottom waist m Jeans|Jean|ジーンズ|청바지|牛仔裤
143 shorts both 3 110-620 cotton,nylon,linen bottom waist/women-numeric m Shorts|Short|ショートパンツ|반바지|短裤
151 dress women 5 240-1900 silk,satin,cotton dress women-numeric f Minidress|Robe courte|ミニドレス|미니 드레스|短款连衣裙
152 long-dress women 6 320-2900 silk,satin,velvet,linen dress women-numeric f Maxi Dress|Robe longue|マキシドレス|맥시 드레스|长款连衣裙
160 skirt women 5 160-1250 wool,satin,denim dress women-numeric f Skirt|Jupe|スカート|스커트|半身裙
171 bra women 2 45-240 silk,cotton under bra m Bra|Soutien-gorge|ブラ|브라|文胸
172 briefs both 2 30-140 cotton under letter m Briefs|Slip|ブリーフ|브리프|内裤
173 socks both 2 20-110 cotton,wool,cashmere under double-letter fp Socks|Chaussettes|ソックス|양말|袜子
174 swimsuit women 2 110-460 nylon under letter m Swimsuit|Maillot de bain|スイムスーツ|수영복|泳衣
174 shorts men 1 90-380 nylon under letter m Swim Shorts|Short de bain|スイムショーツ|수영복|泳裤
211 sneaker both 8 120-890 leather,suede,canvas shoe men-shoe/women-shoe fp Sneakers|Baskets|スニーカー|스니커즈|运动鞋
212 platform-sneaker both 3 220-990 leather,canvas shoe men-shoe/women-shoe fp Platform Sneakers|Baskets à plateforme|厚底スニーカー|플랫폼 스니커즈|厚底运动鞋
221 boot both 4 340-1650 leather,suede shoe men-shoe/women-shoe fp Boots|Bottines|ブーツ|부츠|短靴
222 chelsea-boot both 3 340-1450 leather,suede shoe men-shoe/women-shoe fp Chelsea Boots|Bottes chelsea|チェルシーブーツ|첼시 부츠|切尔西靴
230 loafer both 4 280-1150 leather,suede shoe men-shoe/women-shoe mp Loafers|Flâneurs|ローファー|로퍼|乐福鞋
240 heel women 5 290-1350 leather,satin,suede shoe men-shoe/women-shoe mp Heels|Escarpins|パンプス|힐|高跟鞋
250 sandal both 3 160-920 leather,suede shoe men-shoe/women-shoe fp Sandals|Sandales|サンダル|샌들|凉鞋
310 tote both 4 180-2600 leather,canvas bag one-size m Tote|Cabas|トート|토트백|托特包
320 shoulder-bag both 6 320-3200 leather,suede bag one-size m Shoulder Bag|Sac à bandoulière|ショルダーバッグ|숄더백|单肩包
330 backpack both 2 180-1700 nylon,leather,canvas bag one-size m Backpack|Sac à dos|バックパック|백팩|双肩包
340 pouch both 2 110-890 leather,nylon bag one-size f Pouch|Pochette|ポーチ|파우치|手拿包
410 belt both 3 90-560 leather accessory double-letter f Belt|Ceinture|ベルト|벨트|腰带
421 beanie both 2 50-340 wool,cashmere,mohair accessory one-size m Beanie|Bonnet|ビーニー|비니|针织帽
422 cap both 2 45-320 cotton,nylon accessory one-size f Cap|Casquette|キャップ|캡|鸭舌帽
430 scarf both 3 90-680 wool,cashmere,silk accessory one-size f Scarf|Écharpe|スカーフ|스카프|围巾
440 gloves both 1 80-420 leather,cashmere accessory letter mp Gloves|Gants|グローブ|장갑|手套
450 sunglasses both 4 160-680 acetate accessory one-size fp Sunglasses|Lunettes de soleil|サングラス|선글라스|太阳镜
461 necklace both 2 90-980 silver jewellery one-size m Necklace|Collier|ネックレス|목걸이|项链
462 ring both 2 80-760 silver jewellery ring f Ring|Bague|リング|반지|戒指
463 earrings women 2 70-640 silver jewellery one-size fp Earrings|Boucles d’oreilles|ピアス|귀걸이|耳环
470 watch both 1 240-3900 steel,leather jewellery one-size f Watch|Montre|ウォッチ|시계|腕表
480 wallet both 2 110-620 leather accessory one-size m Wallet|Portefeuille|ウォレット|지갑|钱包
490 tie men 1 90-260 silk,wool accessory one-size f Tie|Cravate|ネクタイ|넥타이|领带
511 candle house 12 35-180 wax home one-size f Candle|Bougie|キャンドル|캔들|蜡烛
512 vase house 11 60-620 ceramic,glass home one-size m Vase|Vase|花瓶|꽃병|花瓶
513 lamp house 8 180-1400 ceramic,steel home one-size f Table Lamp|Lampe de table|テーブルランプ|테이블 램프|台灯
521 blanket house 9 140-1100 wool,cashmere,mohair home one-size f Blanket|Couverture|ブランケット|담요|毛毯
522 cushion house 9 60-420 linen,velvet,wool home one-size m Cushion|Coussin|クッション|쿠션|靠垫
531 mug house 8 25-120 ceramic home one-size f Mug|Tasse|マグカップ|머그컵|马克杯
532 bottle house 6 30-110 steel,glass home one-size f Bottle|Gourde|ボトル|물병|水瓶
540 book house 8 40-220 paper home one-size m Photo Book|Livre de photographies|写真集|사진집|摄影集
611 babygrow house 6 40-180 cotton kids baby f Baby Bodysuit|Grenouillère|ロンパース|바디수트|婴儿连体衣
612 plush house 5 30-160 cotton,wool home one-size f Plush Toy|Peluche|ぬいぐるみ|봉제 인형|毛绒玩具
621 t-shirt house 7 35-160 cotton kids kids m Kids' T-Shirt|T-shirt enfant|キッズTシャツ|키즈 티셔츠|儿童T恤
622 sweater house 6 60-320 wool,cotton kids toddler m Kids' Sweater|Pull enfant|キッズセーター|키즈 스웨터|儿童毛衣
623 puffer house 5 110-520 nylon kids kids f Kids' Down Jacket|Doudoune enfant|キッズダウン|키즈 다운 재킷|儿童羽绒服
`;

/**
 * Reads the columns by position. The t-shirt row 111 becomes weight 9, price [60, 420], materials
 * cotton and linen, and the size kind 'letter' for both departments.
 */
function parseRow(line: string): ProductKind {
  // Nine columns are separated by single spaces, so none of them may contain a space. The nouns
  // come last because they may, as in "Sweat à capuche"; they are split here and joined again
  // below.
  const [
    category,
    shape,
    departments = '',
    weight,
    price = '',
    materials = '',
    details,
    sizes = '',
    french,
    ...nouns
  ] = line.split(' ');
  const [from, to] = price.split('-').map(Number);
  // "waist/women-numeric" gives men the first kind and women the second. Without a slash women is
  // undefined, and the single word is kept as a string for all departments.
  const [men, women] = sizes.split('/');
  const sold = DEPARTMENTS[departments];
  // The test for the prices rejects a missing number, NaN and also 0, so a price range can't start
  // at zero.
  if (!sold || !from || !to || nouns.length === 0)
    throw new Error(`Not a kind of product: ${line}`);
  // TypeScript can't check the words of the table. If a material or a group of details is unknown, tests
  // fail.
  return {
    category: Number(category),
    shape: shape as LocalShape,
    departments: sold,
    weight: Number(weight),
    price: [from, to],
    materials: materials.split(',') as Material[],
    details: details as DetailGroup,
    sizes: (women ? { men, women } : men) as ProductKind['sizes'],
    french: french as ProductKind['french'],
    noun: parseTexts(nouns.join(' ')),
  };
}

/**
 * The template begins and ends with a line break. Without the trim, the empty lines would reach
 * parseRow and throw.
 */
export const productKinds: ProductKind[] = TABLE.trim().split('\n').map(parseRow);
