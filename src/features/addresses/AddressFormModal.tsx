/*
 * Lays out the form for a new address, shared by the shipping and billing screens, which supply
 * the data and handlers. The modal's own state is a single flag that remembers a press made while
 * the address couldn't be validated yet. The flag shows the loading state during the wait and
 * marks the submit as due once validation is possible.
 */
import { type ComponentProps, useState } from 'react';
import type { FieldErrors } from 'react-hook-form';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { Form } from '../../ui/forms/Form';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { BaseAddressInputs } from './BaseAddressInputs';
import type { CountryAndStateOptions } from './form/useCountryAndState';
import type { AddressFormValues } from './useAddressSelection';

type AddressFormModalProps = Pick<
  ComponentProps<typeof ModalWrapper>,
  'title' | 'notificationsKey'
> &
  Pick<
    ComponentProps<typeof Form<AddressFormValues>>,
    'defaultValues' | 'validationSchema' | 'validateOnLoad' | 'submitTitle' | 'submitTestID'
  > & {
    /** Only a shipping address can be made the default on this screen. */
    kind: 'shipping' | 'billing';
    placeProps: CountryAndStateOptions;
    save: (values: AddressFormValues) => void;
    isLoading: boolean;
    /** The list of states is still loading, so the address can't be validated yet. */
    isUnchecked: boolean;
    /**
     * Gets the form's errors at a press of the submit button, which lets the caller log them.
     */
    handleSubmitPress: (errors: FieldErrors) => void;
    handleCancel: () => void;
    cancelTestID?: string;
  };

export function AddressFormModal({
  title,
  notificationsKey,
  kind,
  placeProps,
  save,
  isLoading,
  isUnchecked,
  handleSubmitPress,
  handleCancel,
  cancelTestID,
  ...formProps
}: AddressFormModalProps) {
  const { t } = useTranslation();
  // Example: a press while `isUnchecked` is true sets this, and the modal shows as loading. When
  // `isUnchecked` turns false, loading ends and `isSubmitDue` becomes true. Without a press, the
  // loading of the states doesn't block the modal.
  const [isPressed, setIsPressed] = useState(false);
  return (
    <ModalWrapper
      title={title}
      headerProps={{
        leftButton: { label: t('header.cancel'), onPress: handleCancel, testID: cancelTestID },
      }}
      notificationsKey={notificationsKey}
      loading={isLoading || (isPressed && isUnchecked)}
    >
      <Form<AddressFormValues>
        {...formProps}
        onSubmit={save}
        onEarlySubmit={isUnchecked ? () => setIsPressed(true) : undefined}
        isSubmitDue={isPressed && !isUnchecked}
        onSubmitButtonPressCallback={(errors) => {
          // Ends the wait once the press is handled. If the flag stayed set, `isSubmitDue` would
          // remain true.
          setIsPressed(false);
          handleSubmitPress(errors);
        }}
        avoidKeyboard
        useKeyboardAvoidingView={false}
        style={styles[kind]}
      >
        <BaseAddressInputs {...placeProps} enableDefaultShipping={kind === 'shipping'} />
      </Form>
    </ModalWrapper>
  );
}

/**
 * The keys must match the values of `kind`, because the form picks its style with `styles[kind]`.
 */
const styles = createStyles({
  shipping: { marginTop: '$unit * 4' },
  billing: { marginTop: '$unit * 2' },
});
