import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from '#/app/App';
import { appName } from './core/config/appName';

AppRegistry.registerComponent(appName.name, () => App);
registerRootComponent(App); // the name by which the generated native projects start it
