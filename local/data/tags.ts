/*
 * Holds the filter tags as one fixed tree, built when the module loads and shared by its
 * importers. Parents and children are made by the same function, which expands a row of names into
 * a text for each language.
 */
import { toTexts } from './texts';
import type { TextRow } from './texts';
import type { LocalTag } from './types';

/**
 * A tag without `children` gets its own empty list, so code that walks the tree needs no special
 * case for the lowest level.
 */
const toTag = (id: string, name: TextRow, children: LocalTag[] = []): LocalTag => ({
  id,
  name: toTexts(name),
  children,
});

/** The options of "more filters", in two levels, as the catalogue delivers them. */
export const tags: LocalTag[] = [
  toTag(
    '10',
    ['Fit', 'Coupe', 'フィット', '핏', '版型'],
    [
      toTag('11', ['Oversized', 'Oversize', 'オーバーサイズ', '오버사이즈', '宽松']),
      toTag('12', ['Regular', 'Classique', 'レギュラー', '레귤러', '常规']),
      toTag('13', ['Slim', 'Ajustée', 'スリム', '슬림', '修身']),
    ],
  ),
  toTag(
    '20',
    ['Pattern', 'Motif', '柄', '패턴', '图案'],
    [
      toTag('21', ['Solid', 'Uni', '無地', '솔리드', '纯色']),
      toTag('22', ['Striped', 'Rayé', 'ストライプ', '스트라이프', '条纹']),
      toTag('23', ['Checked', 'À carreaux', 'チェック', '체크', '格纹']),
    ],
  ),
  toTag(
    '30',
    ['Conscious', 'Responsable', 'サステナブル', '컨셔스', '环保'],
    [
      toTag('31', ['Recycled', 'Recyclé', 'リサイクル素材', '리사이클', '再生材料']),
      toTag('32', ['Organic', 'Biologique', 'オーガニック', '오가닉', '有机']),
    ],
  ),
];
