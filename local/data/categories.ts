import { parseTexts, toSeoKeyword } from './texts';
import type { LocalCategory } from './types';

/**
 * Each line has a category's id, and its name in English, French, Japanese, Korean and Chinese. Subcategories
 * are indented by two spaces.
 */
const TREE = `
100 Clothing|Vêtements|ウェア|의류|服装
  110 Tops|Hauts|トップス|상의|上衣
    111 T-Shirts|T-shirts|Tシャツ|티셔츠|T恤
    112 Shirts|Chemises|シャツ|셔츠|衬衫
    113 Hoodies & Sweatshirts|Sweats|スウェット|후디 & 스웨트셔츠|卫衣
  120 Knitwear|Maille|ニット|니트웨어|针织衫
    121 Sweaters|Pulls|セーター|스웨터|毛衣
    122 Cardigans|Cardigans|カーディガン|가디건|开衫
  130 Jackets & Coats|Vestes et manteaux|ジャケット & コート|재킷 & 코트|夹克与大衣
    131 Coats|Manteaux|コート|코트|大衣
      1311 Wool Coats|Manteaux en laine|ウールコート|울 코트|羊毛大衣
      1312 Trench Coats|Trenchs|トレンチコート|트렌치코트|风衣
    132 Jackets|Vestes|ジャケット|재킷|夹克
      1321 Leather Jackets|Vestes en cuir|レザージャケット|가죽 재킷|皮夹克
      1322 Denim Jackets|Vestes en denim|デニムジャケット|데님 재킷|牛仔夹克
    133 Down Jackets|Doudounes|ダウンジャケット|다운 재킷|羽绒服
    134 Blazers|Blazers|ブレザー|블레이저|西装外套
    135 Vests|Gilets|ベスト|베스트|马甲
  140 Trousers|Pantalons|パンツ|팬츠|裤装
    141 Tailored Trousers|Pantalons à pinces|スラックス|슬랙스|西裤
    142 Jeans|Jeans|ジーンズ|청바지|牛仔裤
    143 Shorts|Shorts|ショートパンツ|반바지|短裤
  150 Dresses|Robes|ドレス|드레스|连衣裙
    151 Short Dresses|Robes courtes|ミニドレス|미니 드레스|短款连衣裙
    152 Long Dresses|Robes longues|ロングドレス|롱 드레스|长款连衣裙
  160 Skirts|Jupes|スカート|스커트|半身裙
  170 Underwear & Swimwear|Sous-vêtements et bain|アンダーウェア & 水着|언더웨어 & 수영복|内衣与泳装
    171 Bras|Soutiens-gorge|ブラ|브라|文胸
    172 Briefs & Boxers|Slips et boxers|ショーツ & ボクサー|브리프 & 복서|内裤
    173 Socks|Chaussettes|ソックス|양말|袜子
    174 Swimwear|Maillots de bain|水着|수영복|泳装
200 Shoes|Chaussures|シューズ|신발|鞋履
  210 Sneakers|Baskets|スニーカー|스니커즈|运动鞋
    211 Low Top Sneakers|Baskets basses|ローカットスニーカー|로우탑 스니커즈|低帮运动鞋
    212 Platform Sneakers|Baskets à plateforme|厚底スニーカー|플랫폼 스니커즈|厚底运动鞋
  220 Boots|Bottes|ブーツ|부츠|靴子
    221 Ankle Boots|Bottines|アンクルブーツ|앵클 부츠|短靴
    222 Chelsea Boots|Bottes chelsea|チェルシーブーツ|첼시 부츠|切尔西靴
  230 Loafers|Flâneurs|ローファー|로퍼|乐福鞋
  240 Heels|Chaussures à talon|ヒール|힐|高跟鞋
  250 Sandals|Sandales|サンダル|샌들|凉鞋
300 Bags|Sacs|バッグ|가방|包袋
  310 Totes|Cabas|トート|토트백|托特包
  320 Shoulder Bags|Sacs à bandoulière|ショルダーバッグ|숄더백|单肩包
  330 Backpacks|Sacs à dos|バックパック|백팩|双肩包
  340 Pouches|Pochettes|ポーチ|파우치|手拿包
400 Accessories|Accessoires|アクセサリー|액세서리|配饰
  410 Belts|Ceintures|ベルト|벨트|腰带
  420 Hats|Chapeaux|帽子|모자|帽子
    421 Beanies|Bonnets|ビーニー|비니|针织帽
    422 Caps|Casquettes|キャップ|캡|鸭舌帽
  430 Scarves|Foulards et écharpes|スカーフ & マフラー|스카프|围巾
  440 Gloves|Gants|手袋|장갑|手套
  450 Eyewear|Lunettes|アイウェア|아이웨어|眼镜
  460 Jewellery|Bijoux|ジュエリー|주얼리|珠宝
    461 Necklaces|Colliers|ネックレス|목걸이|项链
    462 Rings|Bagues|リング|반지|戒指
    463 Earrings|Boucles d’oreilles|ピアス|귀걸이|耳环
  470 Watches|Montres|腕時計|시계|腕表
  480 Wallets|Portefeuilles|財布|지갑|钱包
  490 Ties|Cravates|ネクタイ|넥타이|领带
500 Home|Maison|ホーム|홈|家居
  510 Decor|Décoration|デコレーション|데코|装饰
    511 Candles|Bougies|キャンドル|캔들|蜡烛
    512 Vases|Vases|花瓶|꽃병|花瓶
    513 Lamps|Lampes|ランプ|램프|灯具
  520 Textiles|Textiles|テキスタイル|텍스타일|织物
    521 Blankets|Couvertures|ブランケット|담요|毛毯
    522 Cushions|Coussins|クッション|쿠션|靠垫
  530 Tableware|Arts de la table|テーブルウェア|테이블웨어|餐具
    531 Mugs|Tasses|マグカップ|머그컵|马克杯
    532 Bottles|Gourdes|ボトル|물병|水瓶
  540 Books|Livres|ブック|도서|书籍
600 Kids|Enfants|キッズ|키즈|童装
  610 Baby|Bébé|ベビー|베이비|婴儿
    611 Bodysuits|Grenouillères|ロンパース|바디수트|连体衣
    612 Toys|Jouets|おもちゃ|장난감|玩具
  620 Kids' Clothing|Vêtements enfant|キッズウェア|키즈 의류|儿童服装
    621 Kids' T-Shirts|T-shirts enfant|キッズTシャツ|키즈 티셔츠|儿童T恤
    622 Kids' Sweaters|Pulls enfant|キッズセーター|키즈 스웨터|儿童毛衣
    623 Kids' Jackets|Vestes enfant|キッズジャケット|키즈 재킷|儿童外套
`;

function parseTree(text: string): LocalCategory[] {
  const roots: LocalCategory[] = [];
  const path: LocalCategory[] = [];
  for (const line of text.split('\n').filter(Boolean)) {
    const match = /^( *)(\d+) (.+)$/.exec(line);
    if (!match?.[3]) throw new Error(`Not a category: ${line}`);
    const name = parseTexts(match[3]);
    const category = { id: Number(match[2]), name, seoKeyword: toSeoKeyword(name), children: [] };
    const level = (match[1]?.length ?? 0) / 2;
    path.length = level;
    (path.at(-1)?.children ?? roots).push(category);
    path.push(category);
  }
  return roots;
}

export const categoryTree: LocalCategory[] = parseTree(TREE);

/** The path from the root to the category; empty if there is no such category. */
export function findCategoryPath(
  id: number,
  tree: readonly LocalCategory[] = categoryTree,
): LocalCategory[] {
  for (const category of tree) {
    if (category.id === id) return [category];
    const below = findCategoryPath(id, category.children);
    if (below.length > 0) return [category, ...below];
  }
  return [];
}

/** Keeps only the categories with these ids, and their parents. */
export function pruneTree(
  tree: readonly LocalCategory[],
  ids: ReadonlySet<number>,
): LocalCategory[] {
  return tree.flatMap((category) => {
    const children = pruneTree(category.children, ids);
    return children.length > 0 || ids.has(category.id) ? [{ ...category, children }] : [];
  });
}
