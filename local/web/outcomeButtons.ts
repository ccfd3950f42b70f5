import { toHtml } from './webPage';

/** A link to `address`. With `isTwice`, a press opens it twice, as some payment pages do. */
type OutcomeButton = { text: string; address: string; isTwice?: true };

/** One button for each outcome that the page can have. */
export const outcomeButtons = (buttons: readonly OutcomeButton[]) =>
  buttons
    .map(({ text, address, isTwice }, at) => {
      const href = toHtml(address);
      const twice = isTwice ? ' onclick="location.assign(this.href)"' : '';
      return `<a class="button${at === 0 ? ' first' : ''}" href="${href}"${twice}>${toHtml(text)}</a>`;
    })
    .join('\n');
