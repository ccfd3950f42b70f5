/*
 * Writes the name and the description of a product in each language. Both use the same noun,
 * colour and material, while the model name, drawn for about 70% of products, appears in the name
 * only. French needs the most work, because its colours agree with the noun.
 */
import { frenchColor } from './colors';
import { detailsOf } from './details';
import { materialName } from './materials';
import type { Material } from './materials';
import type { ProductKind } from './productKinds';
import type { Random } from './random';
import { inEachLanguage, toTexts } from './texts';
import type { LocalColor, LocalTexts } from './types';

/** Invented model names, the same in every language. */
const MODELS =
  `Aven Birch Calla Dune Ember Fable Gale Hollis Isle Juniper Kite Lark Marlow Nocturne Orbit Pavo Quarry
Rill Sable Tern Umbra Vigil Wren Yarrow Zenith Alto Bramble Cove Drift Elder Flint Grove Haze Ivory Jetty Knoll`.split(
    /\s+/,
  );

type ProductTexts = { name: LocalTexts; description: LocalTexts };

/** A name such as "Black Wool Marlow Coat", with each language's own word order, and a description. */
export function writeProductTexts(
  random: Random,
  kind: ProductKind,
  color: LocalColor,
  material: Material,
): ProductTexts {
  const { noun } = kind;
  const cloth = materialName(material);
  // The names of jewellery leave out the metal.
  const isNamed = kind.details !== 'jewellery';
  const word = (text: string) => (isNamed ? `${text} ` : '');
  const model = random.chance(0.7) ? `${random.pick(MODELS)} ` : '';
  const feminine = kind.french.startsWith('f');
  const plural = kind.french.endsWith('p');
  // The colour is first matched to the gender, then gets an "s" for plural nouns. Forms that end
  // in s or x, contain a space, or include havane or kaki stay as they are.
  const singular = frenchColor(color, feminine);
  const french =
    plural && /[^sx]$/.test(singular) && !/ |havane|kaki/.test(singular)
      ? `${singular}s`
      : singular;

  const name = toTexts([
    `${color.name.en} ${word(cloth.en)}${model}${noun.en}`,
    `${noun.fr} ${model}${french}${isNamed ? ` en ${cloth.fr}` : ''}`,
    `${color.name.ja} ${word(cloth.ja)}${model}${noun.ja}`,
    `${color.name.ko} ${word(cloth.ko)}${model}${noun.ko}`,
    `${color.name.zh}${model ? ` ${model}` : ''}${isNamed ? cloth.zh : ''}${noun.zh}`,
  ]);
  const article = /^[aeiou]/i.test(cloth.en) ? 'An' : 'A';
  const piece = `${noun.en.toLowerCase()} in ${color.name.en.toLowerCase()}.`;
  // English nouns that end in s take no article even if the French form is singular: "Wool
  // trousers in black." but "A wool coat in black."
  const opening = toTexts([
    plural || /s$/.test(noun.en)
      ? `${cloth.en} ${piece}`
      : `${article} ${cloth.en.toLowerCase()} ${piece}`,
    `${noun.fr} en ${cloth.fr}, de couleur ${color.name.fr}.`,
    `${color.name.ja}カラーの${cloth.ja}${noun.ja}。`,
    `${color.name.ko} 컬러의 ${cloth.ko} ${noun.ko}.`,
    `${color.name.zh}${cloth.zh}${noun.zh}。`,
  ]);
  // Drawn once, before the loop over languages, so that all languages list the same details in the
  // same order.
  const details = random.some(detailsOf(kind.details), 4);
  const description = inEachLanguage((language) =>
    [opening, ...details].map((texts) => texts[language]).join('\n• '),
  );
  return { name, description };
}
