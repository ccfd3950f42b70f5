/*
 * Binds the inputs of the address form to their form names, autofill hints and test IDs, so that
 * the caller supplies only what varies, such as labels and handlers. The views for typed values
 * pass on the props that link them to the keyboard's "next" key. Country and state are chosen in a
 * sheet and take `onPress` instead, and the street can work either way. Fixed props come after the
 * spread ones, so the caller's props can't replace them.
 */
import type { ReactNode } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { EAddressField } from '../../../ui/forms/fieldNames';
import { TextField } from '../../../ui/forms/TextField';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { PressableTextField } from './PressableTextField';

const ids = appTestIDs.ShippingAddress;

type FieldViewProps = { label: string };
/** Includes the props that connect the input with the keyboard's "next" key. */
export type TypedFieldViewProps = FieldViewProps &
  Pick<TextInputProps, 'onSubmitEditing' | 'submitBehavior'> & {
    /**
     * Accepts null because React calls a ref callback with null when the input unmounts.
     */
    fieldRefCallback: (input: TextInput | null) => void;
  };

/**
 * The columns add up to 12. Without `beside` the second one is left out but the first keeps size
 * 8, so the postal code input doesn't change its size when the lookup link appears after the
 * layout has loaded.
 */
const NarrowField = ({ children, beside }: { children: ReactNode; beside?: ReactNode }) => (
  <GridRow>
    <GridColumn size={8}>{children}</GridColumn>
    {beside ? <GridColumn size={4}>{beside}</GridColumn> : null}
  </GridRow>
);

/**
 * `textContentType` takes effect on iOS and `importantForAutofill` on Android, so both are set
 * along with `autoComplete` to have the name filled in on either platform.
 */
export const FirstNameView = (props: TypedFieldViewProps) => {
  const { t } = useTranslation();
  return (
    <TextField
      {...props}
      name={EAddressField.FIRST_NAME}
      placeholder={t('addressController.firstNameInputFieldPlaceHolder')}
      autoComplete="given-name"
      textContentType="givenName"
      importantForAutofill="yes"
      returnKeyType="next"
      labelTestID={ids.firstNameLabel}
      testID={ids.firstNameInputBox}
      clearButtonTestID={ids.firstNameClearTextButton}
    />
  );
};

export const LastNameView = (props: TypedFieldViewProps) => {
  const { t } = useTranslation();
  return (
    <TextField
      {...props}
      name={EAddressField.LAST_NAME}
      placeholder={t('addressController.lastNameInputFieldPlaceHolder')}
      autoComplete="family-name"
      textContentType="familyName"
      importantForAutofill="yes"
      returnKeyType="next"
      labelTestID={ids.lastNameLabel}
      testID={ids.lastNameInputBox}
      clearButtonTestID={ids.lastNameClearTextButton}
    />
  );
};

/** With `onPress`, the customer searches for the street in a sheet, instead of typing it into this field. */
export const Address1View = ({
  onPress,
  ...props
}: TypedFieldViewProps & { onPress?: () => void }) => {
  const { t } = useTranslation();
  // `as const` keeps literal types such as 'street-address'. Without it they would widen to string
  // and no longer fit the props of the two components that share this object.
  const fieldProps = {
    ...props,
    name: EAddressField.ADDRESS1,
    placeholder: t('addressController.addressLine1InputFieldPlaceHolder'),
    autoComplete: 'street-address',
    textContentType: 'streetAddressLine1',
    returnKeyType: 'next',
    labelTestID: ids.address1Label,
    testID: ids.address1InputBox,
    clearButtonTestID: ids.address1ClearTextButton,
  } as const;
  return onPress ? (
    <PressableTextField {...fieldProps} onPress={onPress} />
  ) : (
    <TextField {...fieldProps} />
  );
};

export const Address2View = (props: TypedFieldViewProps) => {
  const { t } = useTranslation();
  return (
    <NarrowField>
      <TextField
        {...props}
        name={EAddressField.ADDRESS2}
        placeholder={t('addressController.addressLine2InputFieldPlaceHolder')}
        description={t('form.optional')}
        autoComplete="off"
        textContentType="streetAddressLine2"
        returnKeyType="next"
        labelTestID={ids.address2Label}
        testID={ids.address2InputBox}
        clearButtonTestID={ids.address2ClearTextButton}
      />
    </NarrowField>
  );
};

/**
 * Shows the country's name, not its code: despite the form name `COUNTRY_CODE`,
 * `useCountryAndState` writes the translated name there.
 */
export const CountryView = (props: FieldViewProps & { onPress: () => void }) => {
  const { t } = useTranslation();
  return (
    <PressableTextField
      {...props}
      name={EAddressField.COUNTRY_CODE}
      placeholder={t('addressController.countryInputFieldPlaceHolder')}
      autoComplete="off"
      selectTextOnFocus={false}
      labelTestID={ids.countryRegionLabel}
      testID={ids.countryInputBox}
    />
  );
};

type StateViewProps = FieldViewProps & {
  onPress: () => void;
  /**
   * Comes from the caller because it depends on the list of states: still loading, ready to choose
   * from, or not applicable to the country.
   */
  placeholder: string;
  isEnabled: boolean;
  isRequired: boolean;
};

/**
 * `disabled` reaches only the `TextField`, while the button over it in `PressableTextField` still
 * reacts. So a press before a country is chosen can arrive at `handleStatePress`, which answers it
 * with an error on this field.
 */
export const StateView = ({ isEnabled, isRequired, ...props }: StateViewProps) => {
  const { t } = useTranslation();
  return (
    <PressableTextField
      {...props}
      name={EAddressField.STATE_CODE}
      disabled={!isEnabled}
      description={isRequired ? undefined : t('form.optional')}
      shouldFormatUppercase={false}
      autoComplete="off"
      labelTestID={ids.stateLabel}
      testID={ids.stateInputBox}
    />
  );
};

export const CityView = (props: TypedFieldViewProps) => {
  const { t } = useTranslation();
  return (
    <TextField
      {...props}
      name={EAddressField.CITY}
      placeholder={t('addressController.cityInputFieldPlaceHolder')}
      autoComplete="off"
      textContentType="addressCity"
      returnKeyType="next"
      labelTestID={ids.cityLabel}
      testID={ids.cityInputBox}
    />
  );
};

export const PostalCodeView = ({
  onFindPostalCodeLinkPress,
  ...props
}: TypedFieldViewProps & { onFindPostalCodeLinkPress?: () => void }) => {
  const { t } = useTranslation();
  // Stays undefined without a handler, so `NarrowField` adds no second column.
  const link = onFindPostalCodeLinkPress && (
    <Touchable
      accessibilityRole="link"
      onPress={onFindPostalCodeLinkPress}
      testID={ids.findPostalCodeLink}
      style={styles.link}
    >
      <Typography size="sm" uppercase underline>
        {t('addressController.findPostalCode')}
      </Typography>
    </Touchable>
  );
  return (
    <NarrowField beside={link}>
      <TextField
        {...props}
        name={EAddressField.POST_CODE}
        placeholder={t('addressController.zipCodeInputFieldPlaceHolder')}
        autoComplete="postal-code"
        textContentType="postalCode"
        returnKeyType="next"
        labelTestID={ids.zipcodeLabel}
        testID={ids.zipcodeInputBox}
      />
    </NarrowField>
  );
};

/**
 * `description` travels with the spread props; `useBaseAddressInputs` supplies one for `kr` only.
 */
export const PhoneView = (props: TypedFieldViewProps & { description?: string }) => {
  const { t } = useTranslation();
  return (
    <NarrowField>
      <TextField
        {...props}
        name={EAddressField.PHONE}
        placeholder={t('addressController.phoneInputFieldPlaceHolder')}
        autoComplete="tel"
        textContentType="telephoneNumber"
        keyboardType="number-pad"
        labelTestID={ids.phoneLabel}
        testID={ids.phoneInputBox}
      />
    </NarrowField>
  );
};

const styles = createStyles({
  // Aligns the link with the input beside it, which has a label above.
  link: { height: '$unit * 8', marginTop: '$unit * 3.5', justifyContent: 'center' },
});
