/*
 * Describes the address form for each country and decides whether an address is complete. The
 * tables hold the states, labels and field orders, with all languages of a text in one string, and
 * the resolvers pick one language for each answer. `isCompleteAddress` reads the same table of
 * states as `getCountryStates`, so the form and the check agree on where a state is required. The
 * keys of the country tables are in lower case, so codes from outside are converted before a
 * lookup.
 */
import type { AddressFieldType, AddressInput } from '../../src/data/commerce/generated';
import { findCountry } from '../data/prices';
import { toLanguage } from '../data/texts';
import type { CommerceState } from './commerceState';
import type { CommerceResolvers } from './resolvers';
import { textIn } from './texts';

/** Each state has its code and its name, in English or as "English|French|Japanese|Korean|Chinese". */
const STATES: Record<string, string> = {
  ca: 'AB Alberta,BC British Columbia,MB Manitoba,NB New Brunswick,NL Newfoundland and Labrador,NS Nova Scotia,NT Northwest Territories,NU Nunavut,ON Ontario,PE Prince Edward Island,QC Quebec,SK Saskatchewan,YT Yukon',
  us: 'AL Alabama,AK Alaska,AZ Arizona,AR Arkansas,CA California,CO Colorado,CT Connecticut,DE Delaware,DC District of Columbia,FL Florida,GA Georgia,HI Hawaii,ID Idaho,IL Illinois,IN Indiana,IA Iowa,KS Kansas,KY Kentucky,LA Louisiana,ME Maine,MD Maryland,MA Massachusetts,MI Michigan,MN Minnesota,MS Mississippi,MO Missouri,MT Montana,NE Nebraska,NV Nevada,NH New Hampshire,NJ New Jersey,NM New Mexico,NY New York,NC North Carolina,ND North Dakota,OH Ohio,OK Oklahoma,OR Oregon,PA Pennsylvania,RI Rhode Island,SC South Carolina,SD South Dakota,TN Tennessee,TX Texas,UT Utah,VT Vermont,VA Virginia,WA Washington,WV West Virginia,WI Wisconsin,WY Wyoming',
  au: 'ACT Australian Capital Territory,NSW New South Wales,NT Northern Territory,QLD Queensland,SA South Australia,TAS Tasmania,VIC Victoria,WA Western Australia',
  gb: 'EDH City of Edinburgh,GTM Greater Manchester,KEN Kent,LND Greater London,SRY Surrey',
  jp: '01 Hokkaido|Hokkaido|北海道,02 Aomori|Aomori|青森県,03 Iwate|Iwate|岩手県,04 Miyagi|Miyagi|宮城県,05 Akita|Akita|秋田県,06 Yamagata|Yamagata|山形県,07 Fukushima|Fukushima|福島県,08 Ibaraki|Ibaraki|茨城県,09 Tochigi|Tochigi|栃木県,10 Gunma|Gunma|群馬県,11 Saitama|Saitama|埼玉県,12 Chiba|Chiba|千葉県,13 Tokyo|Tokyo|東京都,14 Kanagawa|Kanagawa|神奈川県,15 Niigata|Niigata|新潟県,16 Toyama|Toyama|富山県,17 Ishikawa|Ishikawa|石川県,18 Fukui|Fukui|福井県,19 Yamanashi|Yamanashi|山梨県,20 Nagano|Nagano|長野県,21 Gifu|Gifu|岐阜県,22 Shizuoka|Shizuoka|静岡県,23 Aichi|Aichi|愛知県,24 Mie|Mie|三重県,25 Shiga|Shiga|滋賀県,26 Kyoto|Kyoto|京都府,27 Osaka|Osaka|大阪府,28 Hyogo|Hyogo|兵庫県,29 Nara|Nara|奈良県,30 Wakayama|Wakayama|和歌山県,31 Tottori|Tottori|鳥取県,32 Shimane|Shimane|島根県,33 Okayama|Okayama|岡山県,34 Hiroshima|Hiroshima|広島県,35 Yamaguchi|Yamaguchi|山口県,36 Tokushima|Tokushima|徳島県,37 Kagawa|Kagawa|香川県,38 Ehime|Ehime|愛媛県,39 Kochi|Kochi|高知県,40 Fukuoka|Fukuoka|福岡県,41 Saga|Saga|佐賀県,42 Nagasaki|Nagasaki|長崎県,43 Kumamoto|Kumamoto|熊本県,44 Oita|Oita|大分県,45 Miyazaki|Miyazaki|宮崎県,46 Kagoshima|Kagoshima|鹿児島県,47 Okinawa|Okinawa|沖縄県',
};

/**
 * These countries have a list of states, but an address without a state is still complete. Both
 * the check and the answer of `getCountryStates` use this.
 */
const STATE_IS_OPTIONAL = ['gb'];

/** Texts are written as "English|French|Japanese|Korean|Chinese". */
const LABELS: Record<AddressFieldType, string> = {
  lastName: 'Last name|Nom|姓|성|姓',
  firstName: 'First name|Prénom|名|이름|名',
  countryCode: 'Country|Pays|国|국가|国家/地区',
  postalCode: 'Postal code|Code postal|郵便番号|우편번호|邮政编码',
  postalCodeLookupLink:
    'Find a postal code|Trouver un code postal|郵便番号を検索|우편번호 찾기|查找邮政编码',
  stateCode: 'State or prefecture|État ou préfecture|都道府県|시/도|省/州',
  city: 'City|Ville|市区町村|시/군/구|城市',
  address1: 'Address|Adresse|番地|상세 주소|地址',
  company: 'Company or building|Société ou bâtiment|会社名・建物名|회사명/건물명|公司/楼宇',
  phone: 'Phone number|Téléphone|電話番号|전화번호|电话号码',
};

/**
 * The order of the array is the order of the fields in the answer.
 */
const WESTERN: AddressFieldType[] = [
  'firstName',
  'lastName',
  'address1',
  'company',
  'countryCode',
  'stateCode',
  'city',
  'postalCode',
  'phone',
];
/** In Japanese and Korean addresses, the region comes before the street. */
const EASTERN: AddressFieldType[] = [
  'lastName',
  'firstName',
  'countryCode',
  'postalCode',
  'postalCodeLookupLink',
  'stateCode',
  'city',
  'address1',
  'company',
  'phone',
];
/**
 * An entry here does two things: it gives the link, and it selects the `EASTERN` order for that
 * country. A country without an entry gets `WESTERN`, which has no field for the link.
 */
const LOOKUP_PAGES: Record<string, string> = {
  jp: 'https://www.korvel.example/ja/postal-codes',
  kr: 'https://www.korvel.example/ko/postal-codes',
};

/** Korean addresses have no `stateCode`. */
const isUsedIn = (country: string) => (type: AddressFieldType) =>
  country !== 'kr' || type !== 'stateCode';

/**
 * An address needs a street, a city, a postal code and a phone number, and a state where one is
 * required. Without a state, "CA" is incomplete, while "GB" is complete because its state is
 * optional, and "KR" because it isn't in `STATES`.
 */
export const isCompleteAddress = (address: AddressInput): boolean => {
  const country = address.countryCode.toLowerCase();
  const isStateMissing =
    country in STATES && !STATE_IS_OPTIONAL.includes(country) && !address.stateCode;
  const { address1, city, postCode, phone } = address;
  // An empty string counts as missing. `Boolean` is needed because the chain of `&&` would
  // otherwise return one of the texts.
  return Boolean(address1 && city && postCode && phone && !isStateMissing);
};

type Place = { countryCode: string; languageCode: string };

export function createAddressForms({ shop }: CommerceState): CommerceResolvers {
  return {
    Query: {
      // Returns the states of all countries in the table at once and uses only the language of the
      // request.
      getCountryStates: ({ languageCode }: Place) => {
        const language = toLanguage(languageCode);
        return Object.entries(STATES).map(([code, states]) => ({
          code: code.toUpperCase(),
          name: findCountry(shop, code).name[language],
          isStateRequired: !STATE_IS_OPTIONAL.includes(code),
          state: states.split(',').map((state) => {
            // Only the first space separates the code from the name. "NL Newfoundland and
            // Labrador" gives "NL", and the rest is joined again with its spaces. A code such as
            // "01" stays a string and keeps its zero. No name may contain a comma, because the
            // list is split at commas.
            const [first = '', ...name] = state.split(' ');
            return { code: first, name: textIn(languageCode, name.join(' ')) };
          }),
        }));
      },
      // Chooses the field order, drops what the country doesn't use, then adds labels. Japan gets
      // all ten fields of `EASTERN`, Korea nine because it has no state, and other countries the
      // nine of `WESTERN`.
      getCheckoutPageLayout: ({ countryCode, languageCode }: Place) => {
        const country = countryCode.toLowerCase();
        // Undefined for most countries, and this alone decides the order of the fields below.
        const lookup = LOOKUP_PAGES[country];
        return {
          addressForm: (lookup ? EASTERN : WESTERN).filter(isUsedIn(country)).map((type) => ({
            type,
            label: textIn(languageCode, LABELS[type]),
            value: type === 'postalCodeLookupLink' ? lookup : null,
          })),
        };
      },
    },
  };
}
