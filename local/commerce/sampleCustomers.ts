/** A customer that testers can log in as. */
export type SampleCustomer = {
  /**
   * Has to be unique and not 0: sessions look customers up by this number, and `find` treats 0
   * like a missing id.
   */
  id: number;
  email: string;
  password: string;
  firstName: string;
  lastName: string;
  gender: 'men' | 'women' | 'everythingElse';
  /**
   * Lower-case country codes. The list may be empty, as for customer 1002.
   */
  countries: string[];
  /** Adds an address that has neither a phone number nor a postal code. */
  hasIncompleteAddress?: boolean;
  /**
   * A string, because levels are not all numbers: besides '1' to '3' there are 'VIP' and 'PS'.
   */
  levelId: string;
  /**
   * Set for three of the samples, with values from 12,480 to 41,350.
   */
  earlierPoints?: number;
  /**
   * Names of private sales. `getProducts` joins them with commas into one text, so a tag
   * containing a comma couldn't be told from two tags.
   */
  privateSaleTags: string[];
  /** "all" means orders in every status, returns, and more than one page. */
  orders: 'all' | 'few' | 'none';
  /**
   * The number of saved cards, from 0 to 3 in the samples.
   */
  cards: number;
  /** How many pieces are on the wishlist. Some are sold out or withdrawn. */
  wishes?: number;
};

/**
 * The entries differ on purpose-relevant points, so changing one can remove a case: only 1001 has
 * 'all' orders and a set number of wishes, only 1005 has the incomplete address, and 1002 has no
 * countries.
 */
export const sampleCustomers: SampleCustomer[] = [
  {
    id: 1001,
    email: 'mina@korvel.example',
    password: 'Mina-2026',
    firstName: 'Mina',
    lastName: 'Okafor',
    gender: 'women',
    countries: ['ca', 'us', 'fr'],
    levelId: '2',
    privateSaleTags: ['atelier-preview', 'winter-private'],
    orders: 'all',
    cards: 3,
    wishes: 9,
  },
  {
    id: 1002,
    email: 'theo@korvel.example',
    password: 'Theo-2026',
    firstName: 'Theo',
    lastName: 'Lindqvist',
    gender: 'men',
    countries: [],
    levelId: '1',
    privateSaleTags: [],
    orders: 'none',
    cards: 0,
  },
  {
    id: 1003,
    email: 'haru@korvel.example',
    password: 'Haru-2026',
    firstName: 'Haru',
    lastName: 'Shimizu',
    gender: 'everythingElse',
    countries: ['jp'],
    levelId: '3',
    privateSaleTags: ['friends-of-korvel'],
    orders: 'few',
    cards: 1,
  },
  {
    id: 1004,
    email: 'vera@korvel.example',
    password: 'Vera-2026',
    firstName: 'Vera',
    lastName: 'Castellan',
    gender: 'women',
    countries: ['us'],
    levelId: 'VIP',
    earlierPoints: 41_350,
    privateSaleTags: ['atelier-preview', 'friends-of-korvel', 'winter-private'],
    orders: 'few',
    cards: 2,
  },
  {
    id: 1005,
    email: 'noor@korvel.example',
    password: 'Noor-2026',
    firstName: 'Noor',
    lastName: 'Haddad',
    gender: 'men',
    countries: ['gb'],
    hasIncompleteAddress: true,
    levelId: 'PS',
    earlierPoints: 12_480,
    privateSaleTags: [],
    orders: 'few',
    cards: 1,
  },
  {
    id: 1006,
    email: 'lian@korvel.example',
    password: 'Lian-2026',
    firstName: 'Lian',
    lastName: 'Zhou',
    gender: 'women',
    countries: ['cn'],
    levelId: '1',
    privateSaleTags: [],
    orders: 'none',
    cards: 0,
  },
  {
    id: 1007,
    email: 'kai@korvel.example',
    password: 'Kai-2026',
    firstName: 'Kai',
    lastName: 'Cheung',
    gender: 'men',
    countries: ['hk'],
    levelId: '1',
    privateSaleTags: [],
    orders: 'none',
    cards: 0,
  },
  {
    id: 1008,
    email: 'lena@korvel.example',
    password: 'Lena-2026',
    firstName: 'Lena',
    lastName: 'Marchetti',
    gender: 'women',
    countries: ['fr'],
    levelId: '2',
    earlierPoints: 24_960,
    privateSaleTags: ['winter-private'],
    orders: 'few',
    cards: 0,
  },
];
