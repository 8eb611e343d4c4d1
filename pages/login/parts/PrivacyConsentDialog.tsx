import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { useBackKey } from '@/app/host';
import { Colors } from '@/app/theme';
import { AgreementLinks, DialogCard, EdgeToEdge, Text } from '@/common';
import type { Article } from '@/common/agreements/getAgreementByArray';

type PrivacyConsentDialogProps = {
  articlesList: (Article | null)[];
  onDisappear?: (agreed: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

/** Asks for the consent that a login lacks. It lies in the page, so that an article opened from it lies above. */
export function PrivacyConsentDialog({ articlesList, onDisappear, style }: PrivacyConsentDialogProps) {
  useBackKey(() => {});
  return (
    <EdgeToEdge style={[styles.layer, style]}>
      <DialogCard
        title="隐私保护说明"
        buttons={[
          { text: '不同意', onClick: () => onDisappear?.(false) },
          { text: '同意', onClick: () => onDisappear?.(true), primary: true },
        ]}
      >
        <Text style={styles.text}>
          为保障您的合法权益，请您阅读并同意以下协议
          <AgreementLinks articles={articlesList} />
        </Text>
      </DialogCard>
    </EdgeToEdge>
  );
}

const styles = StyleSheet.create({
  layer: {
    backgroundColor: 'rgba(0,0,0,0.45)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { fontSize: 15, lineHeight: 24, color: Colors.text5 },
});
