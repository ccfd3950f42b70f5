import { isCompleteMessage, readKlarnaMessage } from './readKlarnaMessage';

const text = { name: 'TEXT_MAIN', value: '4 payments of $20 with' };
const logo = { name: 'KLARNA_LOGO', url: 'https://klarna.example/logo.svg' };
const link = { name: 'ACTION_LEARN_MORE', url: 'https://klarna.example/more', label: 'Learn more' };
const whole = {
  text: text.value,
  logoUrl: logo.url,
  actionUrl: link.url,
  actionLabel: link.label,
};

test.each([
  [[text, logo, link], true, whole],
  [
    [link, { name: 'SOMETHING_NEW', value: 'x' }, logo, { ...text, value: 'old' }, text],
    true,
    whole,
  ],
  [[text, logo], false, { text: whole.text, logoUrl: whole.logoUrl }],
  [[text, logo, { ...link, label: '' }], false, { ...whole, actionLabel: '' }],
  [[text, logo, { ...link, url: 7 }], false, { ...whole, actionUrl: undefined }],
  [[null], false, {}],
])('%j', (nodes, isComplete, expected) => {
  const message = readKlarnaMessage({ content: { nodes } });
  expect(message).toEqual(expected);
  expect(isCompleteMessage(message)).toBe(isComplete);
});

test.each([null, [], { content: null }, { content: { nodes: 'none' } }])('%j fails', (answer) => {
  expect(() => readKlarnaMessage(answer)).toThrow('nodes');
});
