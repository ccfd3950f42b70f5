import { joinEntries } from './joinEntries';

test.each([
  ['a changed entry', 'A* B', 'A B C D', 'A* B C D'],
  ['a new entry, which moves another one to the next page', 'X A', 'A B C D', 'X A B C D'],
  ['an entry that is gone', 'A C', 'A B C D', 'A C D'],
  ['an entry that has moved to the top', 'C A', 'A B C D', 'C A B D'],
  ['only new entries', 'X Y', 'A B C D', 'X Y A B C D'],
  ['entries without a number', '* A', '* A * B', '* A * B'],
  ['an empty page', '', 'A B', 'A B'],
])('after a refetch with %s, the rest of the list follows', (_, arrived, earlier, joined) => {
  const read = (entries: string) => entries.split(' ').filter(Boolean);
  const boxed = (entries: string) => read(entries).map((text) => ({ text }));
  const list = joinEntries(boxed(arrived), boxed(earlier), ({ text }) => text.replace('*', ''));
  expect(list.map(({ text }) => text)).toEqual(read(joined));
});
