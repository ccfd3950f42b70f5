import { Pressable, Text } from 'react-native';

import type { ApplePayButtonComponent } from './contract';

const box = {
  width: '100%',
  height: 47,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: 'black',
} as const;

export const ApplePayButton: ApplePayButtonComponent = ({ onPress, testID }) => (
  <Pressable accessibilityRole="button" onPress={onPress} testID={testID} style={box}>
    <Text style={{ color: 'white' }}>Pay with Apple Pay</Text>
  </Pressable>
);
