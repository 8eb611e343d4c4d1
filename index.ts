import { AppRegistry, Text } from 'react-native';
import { createElement } from 'react';
AppRegistry.registerComponent('kestrun_app', () => () => createElement(Text, null, 'hallo'));
if (typeof document !== 'undefined') AppRegistry.runApplication('kestrun_app', { rootTag: document.getElementById('root') });
