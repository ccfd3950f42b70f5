import { recorded } from '../standIn.web';
import type { SystemAlert } from './contract';

const box =
  'width: 270px; padding: 20px 0 0; border: 0; border-radius: 14px; font: 15px/1.35 system-ui; text-align: center; color: #111';
const button =
  'flex: 1 0 auto; padding: 12px; border: 0; border-top: 1px solid #ddd; background: none; font: inherit; cursor: pointer';

function createText(tag: 'h2' | 'p', text: string) {
  const element = document.createElement(tag);
  element.textContent = text;
  element.style.cssText = `margin: 0 16px 8px; font-size: ${tag === 'h2' ? 17 : 13}px`;
  return element;
}

const draw: SystemAlert = (title, message, buttons) => {
  // Tests without a page read what was asked from the record.
  if (typeof document === 'undefined') return;
  const dialog = document.createElement('dialog');
  dialog.style.cssText = box;
  dialog.setAttribute('role', 'dialog');
  dialog.setAttribute('aria-modal', 'true');
  dialog.setAttribute('aria-label', title);

  const closeByKey = ({ key }: KeyboardEvent) => {
    if (key === 'Escape') close();
  };
  const close = () => {
    window.removeEventListener('keydown', closeByKey);
    dialog.remove();
  };

  const row = document.createElement('div');
  row.style.cssText = 'display: flex; flex-wrap: wrap; margin-top: 12px';
  row.append(
    ...buttons.map(({ text, isDestructive, onPress }) => {
      const element = document.createElement('button');
      element.textContent = text;
      element.style.cssText = `${button}; color: ${isDestructive ? '#c00' : '#06c'}`;
      element.addEventListener('click', () => {
        close();
        onPress?.();
      });
      return element;
    }),
  );
  dialog.append(createText('h2', title), createText('p', message), row);
  dialog.addEventListener('click', ({ target }) => {
    if (target === dialog) close();
  });
  window.addEventListener('keydown', closeByKey);
  document.body.append(dialog);
  dialog.showModal();
};

export const showAlert = recorded('systemAlert.show', draw);
