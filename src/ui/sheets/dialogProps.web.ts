/** Tells screen readers of browsers that the sheet keeps them from the page, and what to call it. */
export const dialogProps = (label: string | undefined, isOpen: boolean) => ({
  role: 'dialog' as const,
  'aria-label': label,
  'aria-modal': isOpen,
});
