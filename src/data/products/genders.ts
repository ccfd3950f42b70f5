import { Gender } from '../../base/enums';
import type { MessageKey } from '../../i18n/messageKeys';

const labels: Readonly<Record<string, MessageKey>> = {
  [Gender.Women]: 'gender.womenswear',
  [Gender.Men]: 'gender.menswear',
  [Gender.EverythingElse]: 'gender.everythingElse',
};

/** The department's name in the customer's language, given the lookup of that language. */
export const genderToLabel = (
  gender: string | null | undefined,
  t: (key: MessageKey) => string,
): string => {
  const label = labels[gender ?? ''];
  return label ? t(label) : '';
};

/** The name under which metadata, saved lists and the personalized listing know a department. */
export const genderToString = (gender: string): string =>
  gender === Gender.EverythingElse ? 'everythingElse' : gender;

const commerceGenders: ReadonlyMap<string, Gender> = new Map([
  ['men', Gender.Men],
  ['women', Gender.Women],
  ['everythingElse', Gender.EverythingElse],
]);

/** The department of a commerce product or home widget as the app's; nothing for an unknown name. */
export const mapGenderStringtoGender = (gender: string | null | undefined): Gender | undefined =>
  commerceGenders.get(gender ?? '');

/** The departments in English and French web paths. Links bring any text, "constructor" too. */
export const mapGenderStringToENGender: Readonly<Partial<Record<string, Gender>>> = Object.assign(
  Object.create(null),
  {
    men: Gender.Men,
    women: Gender.Women,
    'everything-else': Gender.EverythingElse,
    hommes: Gender.Men,
    femmes: Gender.Women,
    divers: Gender.EverythingElse,
  },
);
