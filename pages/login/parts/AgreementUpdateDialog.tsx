/*
 * Shows a dialog inside the page that reports the user's decision as a number and can open the
 * agreement's text first.
 */
import { goTo } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Text } from '@/common/base/Text';

import { PageDialog } from './PageDialog';

type AgreementUpdateDialogProps = {
  /**
   * Title and content are only passed on to the agreement page; the dialog's own title is fixed.
   */
  title?: string;
  content?: string;
  /** 1 = agreed, 2 = declined. */
  submit: (decision: 1 | 2) => unknown;
};

/** Asks the user to accept a new version of the agreement before the app continues. */
export function AgreementUpdateDialog({ title, content, submit }: AgreementUpdateDialogProps) {
  // Reading the agreement does not call submit, so the decision stays open.
  const openAgreement = () => goTo('CustAgreement', { title, content, isBackHanle: true });
  return (
    <PageDialog
      title="提示"
      buttons={[
        { text: '同意协议', onClick: () => submit(1), primary: true },
        { text: '不同意', onClick: () => submit(2) },
      ]}
    >
      <Text onPress={openAgreement}>
        发现<Text style={{ color: Colors.primary4 }}>《注册协议》</Text>有新版本。请查看协议并重新签署
      </Text>
    </PageDialog>
  );
}
