import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '@/app/theme';

import { addDialog } from './dialogs';
import { Label } from './Label';

/** Shows what a permission is for at the top of the screen, and returns a function that hides the text. */
export const showPurpose = (text: string) => addDialog(<PurposeCard text={text} />, undefined, true);

function PurposeCard({ text }: { text: string }) {
  const { top } = useSafeAreaInsets();
  return (
    <View accessibilityRole="alert" style={[styles.card, { marginTop: top + 12 }]}>
      <Label style={styles.text}>{text}</Label>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 12,
    backgroundColor: Colors.fill1,
    boxShadow: '0 2px 12px rgba(0,0,0,0.15)',
  },
  text: { lineHeight: 24 },
});
