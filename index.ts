import 'expo';
import { AppRegistry, Platform } from 'react-native';
import { AppWrapper } from './src/app/AppWrapper';
import { name } from './src/settings/appName';

AppRegistry.registerComponent(name, () => AppWrapper);
// Expo Go starts the component of this name, whatever the app is called.
AppRegistry.registerComponent('main', () => AppWrapper);

if (Platform.OS === 'web') {
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
