import { answerNext, fakeRequest, failNext } from './fake.web';

it('gives each answer that was set once, and then the usual one', async () => {
  const isOpen = fakeRequest('door.isOpen', () => false);
  answerNext('door.isOpen', true);
  failNext('door.isOpen', new Error('stuck'));

  expect(await isOpen()).toBe(true);
  await expect(isOpen()).rejects.toThrow('stuck');
  expect(await isOpen()).toBe(false);
});

it('refuses an answer for an operation that does not exist', () => {
  expect(() => answerNext('door.isClosed', true)).toThrow('door.isClosed');
});
