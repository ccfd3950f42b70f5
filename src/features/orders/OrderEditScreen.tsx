import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { FormValidationError } from '../../ui/forms/FormValidationError';
import { ModalWithForm } from '../../ui/forms/ModalWithForm';
import { RadioFieldItem } from '../../ui/forms/RadioFieldItem';
import { Container } from '../../ui/layout/Container';
import { appTestIDs } from '../../ui/testIDs';
import { Typography } from '../../ui/Typography';
import { ReasonExplanation } from './change/ReasonExplanation';
import { explanationField, useOrderEditScreen } from './change/useOrderEditScreen';
import { OrderTileContainer } from './OrderTileContainer';
import { getOrderKey } from './returnOrOrder';

const ids = appTestIDs.OrderEditScreen;

export const OrderEditScreen = () => {
  const { t } = useTranslation();
  const screen = useOrderEditScreen();
  const { order, reason } = screen;
  return (
    <ModalWithForm
      title={t('orderDetailsViewController.actionEditOrderTitle')}
      headerProps={{ leftButton: { label: t('header.cancel'), onPress: screen.handleCancel } }}
      disclaimer={t('editOrder.disclaimer')}
      submitTitle={t('editOrder.submitChanges')}
      submitTestID={ids.submitButton}
      onSubmit={screen.handleOnSubmit}
      validationSchema={screen.formSchema}
      validationMode="onSubmit"
      scrollPositionWhenOpenKeyboard={screen.scrollPositionWhenOpenKeyboard}
      loading={screen.isLoading}
      loadingLabel={t('activityIndicator.loading')}
    >
      {order ? (
        <OrderTileContainer key={getOrderKey(order)} item={order} scrollViewStyle={styles.tile} />
      ) : null}
      <Container>
        <View accessibilityRole="radiogroup" accessibilityLabel={t('editOrder.informationText')}>
          <Typography uppercase style={styles.title}>
            {t('editOrder.informationText')}
          </Typography>
          {screen.editOptions.map(({ label, value, disabled }) => (
            <View key={value}>
              <RadioFieldItem
                name="editReason"
                value={value}
                label={label}
                labelSize="md"
                checked={value === reason}
                disabled={disabled}
                onFieldChange={screen.handleOnChange}
                testID={ids.selectOption(value)}
              />
              <ReasonExplanation
                name={explanationField(value)}
                isVisible={value === reason}
                onPosition={screen.setScrollPositionWhenOpenKeyboard}
                testID={ids.reasonExplanation(value)}
              />
            </View>
          ))}
        </View>
        <View aria-live="polite">
          <FormValidationError name="editReason" displayNestedErrors={false} />
        </View>
      </Container>
    </ModalWithForm>
  );
};

const styles = createStyles({
  tile: { marginVertical: '$unit * 3' },
  title: { marginVertical: '$unit * 2' },
});
