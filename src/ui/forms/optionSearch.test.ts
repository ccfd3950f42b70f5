import { filterOptions, splitAtMatch } from './optionSearch';

const titles = ['Canada', 'American Samoa', 'France', 'Korea (South)', 'İstanbul', 'A\\B*'];
const options = titles.map((title) => ({ id: title, title }));

test.each([
  [undefined, titles],
  ['', titles],
  ['can', ['Canada', 'American Samoa']],
  ['(', ['Korea (South)']],
  ['\\', ['A\\B*']],
  ['*', ['A\\B*']],
  ['.', []],
  ['fr ', []],
])('the search %p finds %p', (search, found) => {
  expect(filterOptions(options, search).map(({ title }) => title)).toEqual(found);
});

test.each([
  ['American Samoa', 'CAN', ['Ameri', 'can', ' Samoa']],
  ['Canada', 'a', ['C', 'a', 'nada']],
  ['Korea (South)', '(', ['Korea ', '(', 'South)']],
  ['İstanbul', 'stan', ['İ', 'stan', 'bul']],
  ['France', '', ['France', '', '']],
])('the title %p is split by the search %p into %p', (title, search, pieces) => {
  expect(splitAtMatch(title, search)).toEqual(pieces);
});
