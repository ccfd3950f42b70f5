import { Language } from '../languages';
import { languageTable, type MessageCatalogue } from '../languageTable';
import english from './en.json';
import french from './fr.json';
import japanese from './ja.json';

type Entry = MessageCatalogue[string];

/** Each translation needs an entry in the tables below. */
type Translation = Exclude<Language, Language.en>;
const translations = Object.values(Language).filter((language) => language !== Language.en);

const entriesOf = (entry: Entry, path: string[] = []): [string, string][] =>
  typeof entry === 'string'
    ? [[path.join('.'), entry]]
    : Object.entries<Entry>(entry).flatMap(([name, inner]) => entriesOf(inner, [...path, name]));

/**
 * The parts of a text that the app interprets: placeholders, tags, references, line breaks, spaces at both
 * ends.
 */
const formOf = (text: string): string =>
  (text.match(/<(\w+)>.*?<\/\1>|<?\{\{\w+\}\}>?|^\$t\(.+\)$|^ | ?\n+ ?| $/gs) ?? [])
    .map((mark) =>
      /^<\w/.test(mark) ? mark.match(/<\/?\w+>|\{\{\w+\}\}(\/[\w/-]+)?/g)?.join('') : mark,
    )
    .sort()
    .join('|');

/** Maps a text's key to its form. */
type Forms = Record<string, string>;

/** Used instead of a form if a catalogue lacks the text. */
const missing = 'missing';

const formsOf = (catalogue: MessageCatalogue): Forms =>
  Object.fromEntries(entriesOf(catalogue).map(([key, text]) => [key, formOf(text)]));

const differencesOf = (catalogue: MessageCatalogue): Forms => {
  const [forms, expected] = [formsOf(catalogue), formsOf(english)];
  const keys = Object.keys({ ...expected, ...forms }).filter((key) => forms[key] !== expected[key]);
  return Object.fromEntries(keys.map((key) => [key, forms[key] ?? missing]));
};

const serviceAddress = (path: string) => ({
  'OrderConfirmationViewController.degradedOrderBody': `<Link><TextLink>{{websiteHost}}${path}</TextLink></Link>`,
});

const eastAsian: Forms = {
  'maintenance.title': '',
  'productInfo.labelItemsLeft': '{{count}}',
  'productInfo.labelItemsLeft_plural': missing,
  'productSizeSelector.labelItemsLeft': '{{count}}',
  'productSizeSelector.labelItemsLeft_plural': missing,
  'promoCode.messageForFailure': '{{code}}',
  'reasonOverlay.selectReasonTitle': '',
  'search.viewAll': '',
  'selectDeliveryMethod.day_plural': missing,
  'wishlist.removeItemSuccessMessage_plural': missing,
};

const ownForms: Record<Translation, Forms> = {
  [Language.fr]: {
    ...serviceAddress('/fr-ca/assistance-a-la-clientele'),
    'appTracking.descriptionText': '',
    'bag.moveToWishlistActionTitle': '\n',
    'bag.moveToWishlistSwipeButton': '\n',
    'cancelOrder.optionTitle': ' ',
    'forceUpdate.message': '\n ',
    'measurements.feet': ' ',
    'measurements.inches': ' ',
    'notificationPermissions.titleText': '\n|\n',
    'onboardingAccount.titleText': '\n',
    'registerController.privacyPolicyMessage': '',
    'wishlist.moveToBagTitle': '\n|{{items}}',
  },
  [Language.ja]: {
    ...eastAsian,
    ...serviceAddress('/ja-ca/customer-service'),
    'bag.moveToWishlistSwipeButton': '\n',
    'genderPreference.titleText': '\n',
    'onboardingAccount.titleText': '\n',
    'returnInstructions.itemReceivedDamaged.info.7': '',
    'returnInstructions.wrongItemSent.intro': '<TextLink>{{customerCareEmail}}</TextLink>',
    'wishlist.moveToBagSuccessMessage_plural': missing,
  },
  [Language.ko]: {
    ...eastAsian,
    ...serviceAddress('/ko-ca/customer-service'),
    'error.pleaseContactKorvel': '',
    'loyaltyActiveRewards.seeLess': '',
    'notificationPermissions.titleText': '',
    'onboardingAccount.titleText': '\n',
    'profile.loyaltyLoginInfo': '\n',
    'returnPolicy.termsAndConditionMessage': '\n\n|\n\n|\n\n',
  },
  [Language.zh]: {
    ...eastAsian,
    ...serviceAddress('/zh-ca/customer-service'),
    'bag.moveToWishlistSwipeButton': '\n',
    'returnPolicy.termsAndConditionMessage': '\n|\n\n|\n\n|\n\n',
    'wishlist.moveToBagSuccessMessage_plural': missing,
  },
};

test.each(translations)(
  '"%s" has the same texts as English in the same form, except for the listed differences',
  (language) => {
    expect(differencesOf(languageTable[language].catalogue())).toEqual(ownForms[language]);
  },
);

const kept = [
  'addCreditCard.creditCardCVVNumberLabel',
  'addressController.selectCountryRegionFirst',
  'checkout.loyaltyTitle',
  'consentForm.bottomCTA',
  'consentForm.footer',
  'loyaltyComparisonTable.title',
  'measurements.centimeters',
  'profile.loyaltyWidget',
];
const keptInEastAsia = [
  ...kept,
  'detailCell.skuTitle',
  'measurements.inches',
  'sizeGuide.buttonCm',
  'summaryBag.gst',
  'summaryBag.hst',
  'summaryBag.pst',
  'url.everythingElseSlug',
  'url.menSlug',
  'url.womenSlug',
];
const sharedIntro = 'returnInstructions.wrongItemSent.intro';
const phoneError = 'error.pleaseProvidePhoneNumberInShippingAddress';
const imperial = ['measurements.feet', 'productInfo.labelDiscount', 'sizeGuide.buttonIn'];

const keptTexts: Record<Translation, string[]> = {
  [Language.fr]: [
    ...kept,
    phoneError,
    sharedIntro,
    'addCreditCard.expirationMonthPlaceholder',
    'addressController.notApplicable',
    'applePay.taxesTitle',
    'bag.descriptionLabel',
    'checkout.instructions',
    'CheckoutViewController.promoCode',
    'filters.designer',
    'profile.notification',
    'profile.version',
    'summaryBag.taxes',
  ],
  [Language.ja]: [...keptInEastAsia, ...imperial, phoneError],
  [Language.ko]: [...keptInEastAsia, sharedIntro, 'toast.ofSubject'],
  [Language.zh]: [...keptInEastAsia, ...imperial, sharedIntro],
};

test.each(translations)('only the listed texts of "%s" are the same as in English', (language) => {
  const englishTexts = new Map(entriesOf(english));
  const same = entriesOf(languageTable[language].catalogue()).filter(
    ([key, text]) => englishTexts.get(key) === text,
  );
  expect(same.map(([key]) => key).sort()).toEqual([...keptTexts[language]].sort());
});

test('URLs and units have the right words', () => {
  expect(french.url).toEqual({
    everythingElseSlug: 'divers',
    menSlug: 'hommes',
    womenSlug: 'femmes',
  });
  expect(french.measurements).toEqual({ centimeters: 'cm', feet: ' pi', inches: ' po' });
  // Without a title, the toast has no button.
  expect(japanese.toast.checkout).toBe('');
});

test('French texts have French quotation marks and apostrophes', () => {
  expect(french.search.noMatch).toContain('<strong>«{{valueQuery}}»</strong>');
  expect(french.search.searchForPrompt).toContain('<strong>"{{value}}"</strong>');
  expect(french.promoCode.messageForFailure).toContain('’{{code}}’');
  expect(french.promoCode.messageForSuccessBanner).toContain('’{{code}}’');
  expect(entriesOf(french).filter(([, text]) => text.includes("'"))).toEqual([]);
});
