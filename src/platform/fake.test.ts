import { answerNext, fakeRequest, failNext } from './fake.web';

it('answers as set, one answer for each call, then as usual', async () => {
  const isOpen = fakeRequest('door.isOpen', () => false);
  answerNext('door.isOpen', true);
  failNext('door.isOpen', new Error('stuck'));

  expect(await isOpen()).toBe(true);
  await expect(isOpen()).rejects.toThrow('stuck');
  expect(await isOpen()).toBe(false);
});

it('refuses an answer to a question that nobody asks', () => {
  expect(() => answerNext('door.isClosed', true)).toThrow('door.isClosed');
});
