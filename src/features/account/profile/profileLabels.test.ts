import { countryLabel } from './profileLabels';

test.each([
  ['Bosnia and Herzegovina', 'Bosnia And Herzegovina'],
  ['Côte d’Ivoire', 'Cote D Ivoire'],
  ['Guinée-Bissau', 'Guinee Bissau'],
  // The marks in these scripts are part of the letters, not accents.
  ['ドイツ', 'ドイツ'],
  ['대한민국', '대한민국'],
  [undefined, ''],
])('the profile shows %s as "%s"', (name, label) => expect(countryLabel(name)).toBe(label));
