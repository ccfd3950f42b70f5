import { useRef } from 'react';
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { TextField } from '../../../ui/forms/TextField';
import { useAutoScroll } from '../../../ui/layout/AutoScrollProvider';

type ReasonExplanationProps = {
  name: string;
  testID: string;
  /** A hidden field keeps its text. */
  isVisible: boolean;
  /** Receives the y position of the field, to scroll there when the keyboard opens. */
  onPosition: (y: number) => void;
};

/** The text field in which the customer explains the selected reason. */
export function ReasonExplanation({ name, testID, isVisible, onPosition }: ReasonExplanationProps) {
  const { t } = useTranslation();
  const place = useRef<View>(null);
  const { measureField } = useAutoScroll();
  return (
    <View ref={place} style={!isVisible && styles.hidden}>
      <TextField
        name={name}
        label={t('bag.descriptionLabel')}
        placeholder={t('editOrder.descriptionHintText')}
        multiline
        autoComplete="off"
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        onLayout={() => measureField(place, onPosition)}
        testID={testID}
      />
    </View>
  );
}

const styles = createStyles({ hidden: { display: 'none' } });
