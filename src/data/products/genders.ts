import { Gender } from '../../base/enums';
import type { MessageKey } from '../../i18n/messageKeys';

const labels: Readonly<Record<string, MessageKey>> = {
  [Gender.Women]: 'gender.womenswear',
  [Gender.Men]: 'gender.menswear',
  [Gender.EverythingElse]: 'gender.everythingElse',
};

/** The department's name in the language of `t`. */
export const genderToLabel = (
  gender: string | null | undefined,
  t: (key: MessageKey) => string,
): string => {
  const label = labels[gender ?? ''];
  return label ? t(label) : '';
};

/** The department's name in the catalogue's metadata and in requests to the commerce API. */
export const genderToString = (gender: string): string =>
  gender === Gender.EverythingElse ? 'everythingElse' : gender;

const commerceGenders: ReadonlyMap<string, Gender> = new Map([
  ['men', Gender.Men],
  ['women', Gender.Women],
  ['everythingElse', Gender.EverythingElse],
]);

/** Converts the department of a commerce product or home widget. Undefined for an unknown name. */
export const mapGenderStringtoGender = (gender: string | null | undefined): Gender | undefined =>
  commerceGenders.get(gender ?? '');

/**
 * Departments in English and French URLs. Has no prototype, because a link may hold any text, even
 * "constructor".
 */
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
