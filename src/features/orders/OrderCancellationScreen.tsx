import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { ModalWithForm } from '../../ui/forms/ModalWithForm';
import { RadioGroup } from '../../ui/forms/RadioGroup';
import { Container } from '../../ui/layout/Container';
import { appTestIDs } from '../../ui/testIDs';
import { ReasonExplanation } from './change/ReasonExplanation';
import { useOrderCancellationScreen } from './change/useOrderCancellationScreen';
import { OrderTileContainer } from './OrderTileContainer';
import { getOrderKey } from './returnOrOrder';

const ids = appTestIDs.OrderCancellationScreen;

export const OrderCancellationScreen = () => {
  const { t } = useTranslation();
  const screen = useOrderCancellationScreen();
  const { order } = screen;
  return (
    <ModalWithForm
      title={t('orderDetailsViewController.actionCancelOrderTitle')}
      headerProps={{ leftButton: { label: t('header.cancel'), onPress: screen.handleCancel } }}
      submitTitle={t('cancelOrder.submit')}
      submitTestID={ids.submitButton}
      onSubmit={screen.handleOnSubmit}
      validationSchema={screen.formSchema}
      scrollPositionWhenOpenKeyboard={screen.scrollPositionWhenOpenKeyboard}
      loading={screen.isLoading}
      loadingLabel={t('activityIndicator.loading')}
    >
      {order ? (
        <OrderTileContainer key={getOrderKey(order)} item={order} scrollViewStyle={styles.tile} />
      ) : null}
      <Container>
        <RadioGroup
          vertical
          setFieldOnForms
          label={t('cancelOrder.optionTitle')}
          labelSize="md"
          options={screen.cancelOptions}
          radioStyle={{ labelSize: 'md' }}
          onChange={screen.handleOnChange}
        />
        <ReasonExplanation
          name="reason"
          isVisible={screen.isDescriptionVisible}
          onPosition={screen.setScrollPositionWhenOpenKeyboard}
          testID={ids.reasonExplanation}
        />
      </Container>
    </ModalWithForm>
  );
};

const styles = createStyles({ tile: { marginVertical: '$unit * 3' } });
