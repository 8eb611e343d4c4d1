/** On iPhones, this is a component of its own, because a card with buttons needs more there. */
export { TouchableOpacity as TouchArea } from 'react-native';
