import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { WebLiveRegion } from '../../../ui/forms/FieldError';
import { FormValidationError } from '../../../ui/forms/FormValidationError';
import { RadioFieldItem } from '../../../ui/forms/RadioFieldItem';
import { useScrollToFirstError } from '../../../ui/forms/useScrollToFirstError';
import { Container } from '../../../ui/layout/Container';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import type { EditOption } from './editOptions';
import { ReasonExplanation } from './ReasonExplanation';
import { explanationField } from './useOrderEditScreen';

const ids = appTestIDs.OrderEditScreen;

type ChangeOptionsProps = {
  options: readonly EditOption[];
  chosen: string;
  onChoose: (option: string) => void;
  /** Receives the y position of the text field, to scroll there when the keyboard opens. */
  onTextPosition: (y: number) => void;
};

/** The changes that a customer can ask for. The selected one needs an explanation. */
export function ChangeOptions({ options, chosen, onChoose, onTextPosition }: ChangeOptionsProps) {
  const { t } = useTranslation();
  const firstErrorRef = useScrollToFirstError();
  return (
    <Container>
      <View
        ref={chosen ? undefined : firstErrorRef}
        accessibilityRole="radiogroup"
        accessibilityLabel={t('editOrder.informationText')}
      >
        <Typography uppercase style={styles.title}>
          {t('editOrder.informationText')}
        </Typography>
        {options.map(({ label, value, disabled }) => (
          <View key={value} ref={value === chosen ? firstErrorRef : undefined}>
            <RadioFieldItem
              name="editReason"
              value={value}
              label={label}
              labelSize="md"
              checked={value === chosen}
              disabled={disabled}
              onFieldChange={onChoose}
              testID={ids.selectOption(value)}
            />
            <ReasonExplanation
              name={explanationField(value)}
              isVisible={value === chosen}
              onPosition={onTextPosition}
              testID={ids.reasonExplanation(value)}
            />
          </View>
        ))}
      </View>
      <WebLiveRegion>
        <FormValidationError
          name="editReason"
          label={t('editOrder.informationText')}
          displayNestedErrors={false}
        />
      </WebLiveRegion>
    </Container>
  );
}

const styles = createStyles({ title: { marginVertical: '$unit * 2' } });
