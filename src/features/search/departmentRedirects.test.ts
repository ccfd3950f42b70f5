import { Gender } from '../../base/enums';
import { sortRedirects } from './departmentRedirects';

const { Men, Women, EverythingElse } = Gender;

test.each([
  ['in the preferred department', Women, Women, [EverythingElse, Men], [Men, EverythingElse]],
  ['in another one', Men, Women, [EverythingElse, Women], [Women, EverythingElse]],
  ['without a preference', Men, null, [EverythingElse, Women], [EverythingElse, Women]],
])('searching %s', (_, searched, preferred, answered, expected) => {
  const redirects = answered.map((gender) => ({ gender, count: 1 }));
  expect(sortRedirects(redirects, searched, preferred).map(({ gender }) => gender)).toEqual(
    expected,
  );
});
