import { AppRegistry, Text, View } from 'react-native';

// The cost of React Native itself, to compare every figure with.
function EmptyPage() {
  return (
    <View>
      <Text testID="firstContent">KORVEL</Text>
    </View>
  );
}

AppRegistry.registerComponent('korvel', () => EmptyPage);
// A phone starts the component by its registered name.
if (typeof document !== 'undefined') {
  AppRegistry.runApplication('korvel', { rootTag: document.getElementById('root') });
}
