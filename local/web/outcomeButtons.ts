import { toHtml } from './webPage';

/** A button that leads to an address, and, as impatient pages do, perhaps twice. */
type OutcomeButton = { text: string; address: string; isTwice?: true };

/** One button for each way in which a page can end. */
export const outcomeButtons = (buttons: readonly OutcomeButton[]) =>
  buttons
    .map(({ text, address, isTwice }, at) => {
      const href = toHtml(address);
      const twice = isTwice ? ' onclick="location.assign(this.href)"' : '';
      return `<a class="button${at === 0 ? ' first' : ''}" href="${href}"${twice}>${toHtml(text)}</a>`;
    })
    .join('\n');
