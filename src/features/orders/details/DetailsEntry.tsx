/*
 * Draws a small uppercase heading with one text below it, each with its own test ID, for values
 * such as the carrier.
 */
import { View } from 'react-native';

import { Typography } from '../../../ui/Typography';

type DetailsEntryProps = {
  heading: string;
  headingTestID: string;
  text: string;
  testID: string;
};

export const DetailsEntry = ({ heading, headingTestID, text, testID }: DetailsEntryProps) => (
  <View>
    <Typography size="sm" uppercase testID={headingTestID}>
      {heading}
    </Typography>
    <Typography testID={testID}>{text}</Typography>
  </View>
);
