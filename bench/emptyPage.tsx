import { AppRegistry, Text, View } from 'react-native';

// What React Native costs by itself: the yardstick of every figure.
function EmptyPage() {
  return (
    <View>
      <Text testID="firstContent">KORVEL</Text>
    </View>
  );
}

AppRegistry.registerComponent('korvel', () => EmptyPage);
// A phone starts it by its name.
if (typeof document !== 'undefined') {
  AppRegistry.runApplication('korvel', { rootTag: document.getElementById('root') });
}
