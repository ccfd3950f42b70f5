import { toSeoKeyword } from './texts';
import type { LocalBrand, LocalDepartment } from './types';

const FASHION = `Aldervane|Anselm Ryde|Arkett Vow|Atelier Norrund|Bastien Corve|Belisande|Brackwater|
Cael Ostrom|Calder Wick|Casimir Vell|Cinder & Loom|Corvane|Dagny Holt|Dellamere|Dorrin Vaux|
Éclisse|Edda Marsh|Elwin Tarr|Emrys Lune|Faubourg Nine|Fenwick Orsay|Ferrow|Galt & Ivory|
Garance Odell|Glasshouse Row|Halden Frey|Harrow Sisters|Hesper Quay|Idris Calloway|Ilse Varga Studio|
Ivo Lanterne|Jorund|Juno Astley|Kestrel Yard|Kit Marlowe-Finch|Lacquer|Leith Amaury|Lior Vance|
Lumen Dray|Maren Osk|Maison Veldrine|Mirabeau Twelve|Morrow Field|Nadir Sone|Nettle & Bone|Noor Halvard|
Odalys Brandt|Oriel Stanza|Osmund Gray|Østra Vind|Pallas Reed|Paper Moth|Perrin Sauvage|Quill Harcourt|
Rafe Ondine|Renn Tolliver|Rue Cassandre|Saffron Kells|Salt Meridian|Soren Vale|Studio Ombrelle|
Tamsin Crewe|Thessaly Vane|Tobias Wren|Ulla Ferrand|Umber Society|Verity Plume|Vesper Lindqvist|
Wilder Hague|Winterbourne|Yara Solberg|Zephyrine`;

const HOME = `12 Lanterns|Bodil Clay|Candor Home|Hearth & Hollow|Little Fen|Mossgrove|Petit Hibou|Tidewell Objects`;

const split = (names: string) => names.replace(/\n/g, '').split('|');

const toBrand = (name: string, id: number, departments: LocalDepartment[]): LocalBrand => ({
  id,
  name,
  seoKeyword: toSeoKeyword({ en: name, fr: name }),
  departments,
});

/** Some brands make only menswear or only womenswear; a few also make things for the home. */
function fashionDepartments(index: number): LocalDepartment[] {
  if (index % 7 === 3) return ['men'];
  if (index % 7 === 5) return ['women'];
  return index % 5 === 0 ? ['men', 'women', 'everything-else'] : ['men', 'women'];
}

export const brands: LocalBrand[] = [
  ...split(FASHION).map((name, index) => toBrand(name, 11 + index, fashionDepartments(index))),
  ...split(HOME).map((name, index) => toBrand(name, 301 + index, ['everything-else'])),
].sort((one, other) => one.name.localeCompare(other.name, 'en'));
