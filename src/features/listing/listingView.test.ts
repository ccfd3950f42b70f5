/*
 * Checks the parts of a listing that can run without rendering: header visibility, reuse of item
 * components, skipping of empty pages, sale boxes and the message of an empty list. The cases are
 * mostly tables whose rows hold a title, the input and the expected result. Only the scroll cases
 * carry state from call to call; elsewhere the whole input is passed in.
 */
import { Gender } from '../../base/enums';
import { i18n } from '../../i18n/localeSetup';
import { followScroll, listingAtTop } from './listingHeaderMotion';
import { getNoProductsMessage } from './noProductsMessage';
import { hasArrived } from './productPages';
import { getRenderedItems } from './recycledItems';
import { toggleSaleCheckbox } from './saleCheckboxes';

const SCREEN = 800;

describe('the header after a scroll', () => {
  const both = { showsHeader: true, showsDepartments: true };
  const headerOnly = { showsHeader: true, showsDepartments: false };
  const nothing = { showsHeader: false, showsDepartments: false };

  // The pairs 99 and 100, and 20 and 26, lie on either side of a limit. Two steps back of 20 don't
  // add up to a change of direction, because every offset beyond the first screen replaces the one
  // it was compared with. Once the direction is up, a move down of 5 keeps the header, but one of
  // 30 hides it.
  it.each([
    ['a little', [99], both],
    ['beyond the departments', [100], headerOnly],
    ['beyond the first screen', [400, 900], nothing],
    ['slowly back', [900, 1500, 1480, 1460], nothing],
    ['quickly back', [900, 1500, 1474], headerOnly],
    ['quickly back, then resting', [900, 1500, 1400, 1395, 1400], headerOnly],
    ['quickly back, then on', [900, 1500, 1400, 1430], nothing],
    ['to the top', [900, 1500, 0], both],
  ])('%s', (_name, offsets, expected) => {
    // Each offset needs the state that the previous one returned, so the order within a row
    // matters.
    const end = offsets.reduce((last, offset) => followScroll(last, offset, SCREEN), listingAtTop);
    expect(end).toMatchObject(expected);
  });
});

describe('reused components', () => {
  const list = { count: 100, visible: 4, spare: 3 };

  // Ten items are rendered: 3 spare, 4 visible, 3 spare. Moving from 50 to 52 drops 47 and 48, and
  // only their two places may receive new items.
  it('render all items around the visible ones, and change only if their item has left the screen', () => {
    const before = getRenderedItems({ ...list, firstVisible: 50 });
    const after = getRenderedItems({ ...list, firstVisible: 52 });
    expect([...before].sort()).toEqual([47, 48, 49, 50, 51, 52, 53, 54, 55, 56]);
    expect(after.filter((item, place) => item !== before[place]).sort()).toEqual([57, 58]);
  });

  // At either end the window is shifted, not shortened, so ten items remain. Without sorting, the
  // place of each item is checked too.
  it.each([
    [0, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
    [99, [90, 91, 92, 93, 94, 95, 96, 97, 98, 99]],
  ])('stay inside the list at item %p', (firstVisible, items) => {
    expect(getRenderedItems({ ...list, firstVisible })).toEqual(items);
  });

  it('are not more than the items of a short list', () => {
    expect(getRenderedItems({ ...list, count: 2, firstVisible: 0 })).toEqual([0, 1]);
  });
});

describe('a further page', () => {
  const next = { after: 'x' };
  // Three empty answers skip a page, but only if it names a next one; without that, even nine
  // aren't enough.
  it.each([
    ['with products counts as loaded', { products: [1], next: undefined }, 0, true],
    ['without products is requested again', { products: [], next }, 2, false],
    ['that stays empty is skipped', { products: [], next }, 3, true],
    ['that stays empty and has no next page is requested again', { products: [] }, 9, false],
  ])('%s', (_name, page, emptyAnswers, expected) => {
    expect(hasArrived({ next: undefined, ...page }, emptyAnswers)).toBe(expected);
  });
});

describe('a press on a sale box', () => {
  const everybody = { isCurrenlyInSalesPeriod: true, isUserEligibleForPrivateSales: false };
  const invited = { isCurrenlyInSalesPeriod: true, isUserEligibleForPrivateSales: true };
  const before = { isCurrenlyInSalesPeriod: false, isUserEligibleForPrivateSales: true };
  const none = { sale: false, privateSale: false };
  const sale = { sale: true, privateSale: false };
  const privateSale = { sale: false, privateSale: true };

  // Ticking one box clears the other, and pressing a ticked box clears it.
  it.each([
    ['sale', none, everybody, sale],
    ['sale', sale, everybody, none],
    ['sale', privateSale, invited, sale],
    ['privateSale', sale, invited, privateSale],
    ['privateSale', privateSale, invited, none],
    ['privateSale', none, before, privateSale],
    ['privateSale', sale, before, privateSale],
  ] as const)('"%s" on %p in %p gives %p', (box, ticked, period, expected) => {
    expect(toggleSaleCheckbox(box, ticked, period)).toEqual(expected);
  });
});

describe('an empty listing says', () => {
  const search = { query: 'boots', gender: Gender.Women, genderRedirects: null };
  it.each([
    ['to change the filters', { ...search, query: undefined }, /DIFFERENT FILTER/],
    ['to change the search', search, /ADJUSTING YOUR SEARCH/],
    [
      'which other departments have results',
      {
        ...search,
        genderRedirects: [
          { gender: 'men', count: 12 },
          { gender: 'everything-else', count: 0 },
        ],
      },
      /^NO PRODUCTS FOUND IN Womenswear\.\n 12 PRODUCTS AVAILABLE IN Menswear\.\n$/,
    ],
  ])('%s', (_name, listing, text) => {
    // The patterns match the real texts, so rewording a text can break these rows.
    expect(getNoProductsMessage(listing, i18n.t)).toMatch(text);
  });
});
