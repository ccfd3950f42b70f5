import { toOpenableUrl } from './toOpenableUrl';

const place = '//platformapi/startapp?appId=20000125&url=https%3A%2F%2Fpay.example%23top';

test.each([
  [`intent:${place}#Intent;scheme=alipays;package=example.pay;end`, `alipays:${place}`],
  [
    `intent:${place}#Intent;action=android.intent.action.VIEW;scheme=alipays;S.scheme=evil;end;`,
    `alipays:${place}`,
  ],
  [`alipays:${place}`, `alipays:${place}`],
  ['https://pay.example/#Intent;scheme=tel;end', 'https://pay.example/#Intent;scheme=tel;end'],
])('%s opens %s', (url, opened) => {
  expect(toOpenableUrl(url)).toBe(opened);
});
