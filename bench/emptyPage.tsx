import { AppRegistry, Text, View } from 'react-native';

// An almost empty page, which shows what React Native itself costs.
function EmptyPage() {
  return (
    <View>
      <Text testID="firstContent">KORVEL</Text>
    </View>
  );
}

AppRegistry.registerComponent('korvel', () => EmptyPage);
// In browsers, the script starts the component. Phones start it by its registered name.
if (typeof document !== 'undefined') {
  AppRegistry.runApplication('korvel', { rootTag: document.getElementById('root') });
}
