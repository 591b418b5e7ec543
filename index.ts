import 'expo';
import { AppRegistry, Platform } from 'react-native';
import { AppWrapper } from './src/app/AppWrapper';
import { name } from './src/settings/appName';

AppRegistry.registerComponent(name, () => AppWrapper);
// Expo Go always starts the component with the name "main", whatever the app is called.
AppRegistry.registerComponent('main', () => AppWrapper);

if (Platform.OS === 'web') {
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
