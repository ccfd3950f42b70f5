import { settings } from '../src/base/settings/settings';
import { openTestShop } from './testShop';

const shop = openTestShop();

const ask = (query = 'query getAllCountries { getAllCountries { code } }') =>
  fetch(settings.halcyraApiUrl, {
    method: 'POST',
    headers: { 'content-type': 'application/json', 'x-request-id': '7' },
    body: JSON.stringify({ query }),
  });

test('switched answers are used in their order, and every request is logged', async () => {
  await shop.answerNext(
    { operation: 'getAllCountries', status: 504, times: 2 },
    {
      operation: 'getAllCountries',
      refusal: { message: 'Closed', errorType: 'Maintenance', data: { timeInterval: 30 } },
    },
    { operation: 'getProduct', status: 500 },
    { operation: 'getAllCountries', server: 'commerce', status: 500 },
  );
  const answers = [await ask(), await ask(), await ask(), await ask()];
  expect(answers.map(({ status }) => status)).toEqual([504, 504, 200, 200]);
  expect(await answers[2]?.json()).toMatchObject({
    errors: [{ message: 'Closed', errorType: 'Maintenance', data: { timeInterval: 30 } }],
  });
  expect(await answers[3]?.json()).toHaveProperty('data.getAllCountries.0.code', 'AD');

  const requests = await shop.requests('getAllCountries');
  expect(requests.map(({ isSwitched }) => isSwitched)).toEqual([true, true, true, false]);
  expect(requests[0]?.headers['x-request-id']).toBe('7');
});

test('the switch "noAnswer" closes the connection', async () => {
  await shop.answerNext({ operation: '*', noAnswer: true });
  await expect(ask()).rejects.toThrow();
  expect((await ask()).status).toBe(200);
});

test.each([
  ['next-answers', { operation: 'getAllCountries', stauts: 504 }, 'stauts'],
  ['next-answers', { operation: 'getAllCountries', done: true }, 'done'],
  ['next-answers', { operation: 'getCart', status: 504 }, 'GetCart'],
  ['settings', { automaticCode: 'NOBODY5' }, 'NOBODY5'],
])('a switch of %s that would do nothing is refused: %j', async (place, content, mistake) => {
  await expect(shop.control('POST', place, content)).rejects.toThrow(mistake);
});

test('the answer to a wrong request names the mistake', async () => {
  const { errors } = await (await ask('{ getAllCountries { capital } }')).json();
  expect(errors[0].message).toContain('capital');
});

test('the home page shows the prices of a private sale only to its members', async () => {
  const address = settings.halcyraApiUrl.replace('graphql/catalogue', 'shell/home-page');
  const [guests, members] = await Promise.all(
    ['', '1001'].map(async (customerId) =>
      (await fetch(`${address}?country=ca&customerId=${customerId}`)).text(),
    ),
  );
  expect(guests).not.toContain('"isPrivateSale":true');
  expect(members).toContain('"isPrivateSale":true');
});

test('a product picture has the size that the phone requests', async () => {
  const address = `${shop.imageUrl()}/w_60,h_92/f_auto,dpr_2.0/products/100346/front.jpg`;
  const picture = Buffer.from(await (await fetch(address)).arrayBuffer());
  // A JPEG has its height and width after this marker.
  const frame = picture.indexOf(Buffer.from([0xff, 0xc0]));
  expect([picture.readUInt16BE(frame + 7), picture.readUInt16BE(frame + 5)]).toEqual([120, 184]);
});
