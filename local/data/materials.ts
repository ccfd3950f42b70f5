/*
 * Names the materials in each language and writes the composition line of a product. The keys of
 * the table define the Material type, which the table of product kinds and the choice of colours
 * rely on.
 */
import { toTexts } from './texts';
import type { TextRow } from './texts';

/**
 * "as const satisfies" checks that each row is a TextRow but keeps the exact keys, so that
 * Material is a union of names and not just string.
 */
const MATERIALS = {
  wool: ['Wool', 'laine', 'ウール', '울', '羊毛'],
  cashmere: ['Cashmere', 'cachemire', 'カシミヤ', '캐시미어', '羊绒'],
  mohair: ['Mohair', 'mohair', 'モヘア', '모헤어', '马海毛'],
  cotton: ['Cotton', 'coton', 'コットン', '코튼', '棉质'],
  denim: ['Denim', 'denim', 'デニム', '데님', '牛仔布'],
  poplin: ['Poplin', 'popeline', 'ポプリン', '포플린', '府绸'],
  linen: ['Linen', 'lin', 'リネン', '리넨', '亚麻'],
  silk: ['Silk', 'soie', 'シルク', '실크', '真丝'],
  satin: ['Satin', 'satin', 'サテン', '새틴', '缎面'],
  velvet: ['Velvet', 'velours', 'ベルベット', '벨벳', '丝绒'],
  nylon: ['Nylon', 'nylon', 'ナイロン', '나일론', '尼龙'],
  leather: ['Leather', 'cuir', 'レザー', '가죽', '皮革'],
  suede: ['Suede', 'suède', 'スエード', '스웨이드', '麂皮'],
  canvas: ['Canvas', 'toile', 'キャンバス', '캔버스', '帆布'],
  acetate: ['Acetate', 'acétate', 'アセテート', '아세테이트', '醋酸纤维'],
  silver: ['Sterling Silver', 'argent sterling', 'シルバー925', '스털링 실버', '纯银'],
  steel: ['Steel', 'acier', 'スチール', '스틸', '精钢'],
  ceramic: ['Ceramic', 'céramique', 'セラミック', '세라믹', '陶瓷'],
  glass: ['Glass', 'verre', 'ガラス', '유리', '玻璃'],
  wax: ['Soy Wax', 'cire de soja', 'ソイワックス', '소이 왁스', '大豆蜡'],
  paper: ['Clothbound', 'reliure en tissu', '布装丁', '천 장정', '布面精装'],
} as const satisfies Record<string, TextRow>;

export type Material = keyof typeof MATERIALS;

export function materialName(material: Material) {
  return toTexts(MATERIALS[material]);
}

/** The composition on the product's label: the main material, and sometimes a lining. */
export function compositionOf(material: Material, hasLining: boolean) {
  const name = materialName(material);
  // Each lining sentence starts with a space, because it is appended directly after the full stop
  // of the main material.
  const lining = toTexts(
    hasLining
      ? [
          ' Lining: 100% viscose.',
          ' Doublure\u00a0: 100\u00a0% viscose.',
          ' 裏地：ビスコース100%。',
          ' 안감: 비스코스 100%.',
          ' 里料：100%粘胶纤维。',
        ]
      : [''],
  );
  // Lined cotton gives "100% cotton. Lining: 100% viscose." in English. Only the English name is
  // lowered, as the French names are already written that way.
  return toTexts([
    `100% ${name.en.toLowerCase()}.${lining.en}`,
    `100\u00a0% ${name.fr}.${lining.fr}`,
    `${name.ja}100%。${lining.ja}`,
    `${name.ko} 100%.${lining.ko}`,
    `100%${name.zh}。${lining.zh}`,
  ]);
}
