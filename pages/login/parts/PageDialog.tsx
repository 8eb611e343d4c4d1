import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Colors } from '@/app/theme';
import { Text } from '@/common/base/Text';
import { DialogCard, type DialogCardProps } from '@/common/overlays/DialogCard';
import { EdgeToEdge } from '@/common/page/safeArea';

type PageDialogProps = DialogCardProps & { style?: StyleProp<ViewStyle> };

/** A dialog inside the page. If the user opens an agreement from the dialog, the agreement is shown on top. */
export const PageDialog = ({ style, children, ...cardProps }: PageDialogProps) => (
  <EdgeToEdge style={[styles.backdrop, style]}>
    <DialogCard {...cardProps}>
      <Text style={styles.text}>{children}</Text>
    </DialogCard>
  </EdgeToEdge>
);

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0,0,0,0.45)', alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 15, lineHeight: 24, color: Colors.text5 },
});
