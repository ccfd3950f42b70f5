/** Tells browsers' screen readers the name of the sheet, and that they can't leave it for the page. */
export const dialogProps = (label: string | undefined, isOpen: boolean) => ({
  role: 'dialog' as const,
  'aria-label': label,
  'aria-modal': isOpen,
});
