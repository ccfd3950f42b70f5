import { type Ref, useImperativeHandle, useState } from 'react';

import { FullScreenSheet, type FullScreenSheetProps } from './FullScreenSheet';

export type ModalOverlayHandle = { open: () => void; close: () => void };

type ModalOverlayProps = Pick<FullScreenSheetProps, 'title' | 'leftButton' | 'children'> & {
  modalRef: Ref<ModalOverlayHandle>;
  onModalOpen?: () => void;
  onModalClose?: () => void;
};

/** A full-screen sheet for a task on the current screen. Open and close it through `modalRef`. */
export function ModalOverlay({
  modalRef,
  onModalOpen,
  onModalClose,
  ...sheetProps
}: ModalOverlayProps) {
  const [isOpen, setIsOpen] = useState(false);
  useImperativeHandle(
    modalRef,
    () => ({ open: () => setIsOpen(true), close: () => setIsOpen(false) }),
    [],
  );
  const handleClosed = () => {
    setIsOpen(false);
    onModalClose?.();
  };
  return (
    <FullScreenSheet
      {...sheetProps}
      isOpen={isOpen}
      onOpened={onModalOpen}
      onClosed={handleClosed}
    />
  );
}
