import { StyleSheet } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Text } from '@/common/base/Text';
import { DialogCard } from '@/common/overlays/DialogCard';
import { EdgeToEdge } from '@/common/page/edges';

type AgreementUpdateDialogProps = {
  title?: string;
  content?: string;
  /** 1 = agreed, 2 = refused */
  submit: (answer: 1 | 2) => unknown;
};

/** Asks a user to sign the new version of the agreement before going on. */
export function AgreementUpdateDialog({ title, content, submit }: AgreementUpdateDialogProps) {
  const read = () => goTo('CustAgreement', { title, content, isBackHanle: true });
  return (
    <EdgeToEdge style={styles.layer}>
      <DialogCard
        title="提示"
        buttons={[
          { text: '同意协议', onClick: () => submit(1), primary: true },
          { text: '不同意', onClick: () => submit(2) },
        ]}
      >
        <Text onPress={read} style={styles.text}>
          发现<Text style={styles.link}>《注册协议》</Text>有新版本。请查看协议并重新签署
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
  link: { color: Colors.primary4 },
});
