import { FlatList, Image } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import type { MatchedRange, PlacePrediction } from '../../../platform/googlePlacesBridge/contract';
import { createStyles } from '../../../ui/createStyles';
import { TextField } from '../../../ui/forms/TextField';
import { LiveRegion } from '../../../ui/LiveRegion';
import { LiveText } from '../../../ui/LiveText';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography, type TypographyProps } from '../../../ui/Typography';
import { cutAtRanges } from './cutAtRanges';

type AddressPredictionTextInputProps = {
  /** The name of the form field that has the search text. */
  name: string;
  autoFocus: boolean;
  predictions: readonly PlacePrediction[];
  onPredictionSelect: (placeId: string) => void;
  errorMessage?: string;
  noPredictionMessage?: string;
  /** The typed text, if the customer can use it as the street. Otherwise empty. */
  typedStreet: string;
  /** Called by the row that shows `typedStreet`, and at any time by the keyboard's "done" key. */
  onStreetTyped: (street: string) => void;
};

const keyOf = ({ placeId }: PlacePrediction) => placeId;

type HighlightTypographyProps = Omit<TypographyProps, 'children'> & {
  text: string;
  highlightRanges: readonly MatchedRange[];
};

/** A text with its matched parts in bold. */
const HighlightTypography = ({ text, highlightRanges, ...textProps }: HighlightTypographyProps) => (
  <Typography {...textProps}>
    {cutAtRanges(text, highlightRanges).map(({ start, piece, isMatch }) => (
      <Typography key={start} size={textProps.size} bold={isMatch}>
        {piece}
      </Typography>
    ))}
  </Typography>
);

export function AddressPredictionTextInput({
  name,
  autoFocus,
  predictions,
  onPredictionSelect,
  errorMessage,
  noPredictionMessage,
  typedStreet,
  onStreetTyped,
}: AddressPredictionTextInputProps) {
  const { t } = useTranslation();
  const ids = appTestIDs.AddressPredictionTextInput;
  const renderPrediction = ({ item }: { item: PlacePrediction }) => (
    <Touchable
      accessibilityLabel={item.predictionText}
      onPress={() => onPredictionSelect(item.placeId)}
      testID={ids.predictionItem(item.placeId)}
      style={styles.prediction}
    >
      <HighlightTypography text={item.predictionText} highlightRanges={item.matchedRanges} />
    </Touchable>
  );
  return (
    <>
      <TextField
        name={name}
        label={t('addressController.addressLine1InputFieldTitle')}
        hiddenLabel
        placeholder={t('addressController.addressLine1InputFieldPlaceHolder')}
        autoFocus={autoFocus}
        autoCorrect={false}
        autoComplete="street-address"
        textContentType="streetAddressLine1"
        returnKeyType="done"
        onSubmitEditing={({ nativeEvent }) => onStreetTyped(nativeEvent.text)}
        testID={ids.textInput}
        clearButtonTestID={ids.clearButton}
        style={errorMessage ? styles.invalid : undefined}
      />
      <LiveRegion style={styles.messages}>
        {errorMessage ? (
          <LiveText size="sm" style={styles.error}>
            {errorMessage}
          </LiveText>
        ) : null}
        {noPredictionMessage ? (
          <LiveText size="sm" uppercase style={styles.noPrediction}>
            {noPredictionMessage}
          </LiveText>
        ) : null}
      </LiveRegion>
      <FlatList
        data={predictions}
        keyExtractor={keyOf}
        renderItem={renderPrediction}
        ListFooterComponent={
          typedStreet ? (
            <Touchable
              accessibilityLabel={typedStreet}
              onPress={() => onStreetTyped(typedStreet)}
              style={styles.prediction}
            >
              <Typography>{typedStreet}</Typography>
            </Touchable>
          ) : null
        }
        keyboardShouldPersistTaps="always"
        style={styles.list}
      />
      <Image
        accessibilityLabel="Powered by Google"
        source={require('../../../assets/powered_by_google.png')}
        style={styles.attribution}
      />
    </>
  );
}

const styles = createStyles({
  invalid: { borderColor: '$textColorError' },
  // Right below the input, in the space that a form field reserves for its own message.
  messages: { marginTop: '$unit * -5' },
  error: { color: '$textColorError' },
  noPrediction: { textAlign: 'center', marginTop: '$unit * 4' },
  list: { flex: 1, marginTop: '$unit' },
  prediction: { paddingVertical: '$unit * 2.5' },
  attribution: { alignSelf: 'flex-end', marginVertical: '$unit * 2', width: 120, height: 15 },
});
