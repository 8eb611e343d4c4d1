/*
 * Puts the agreements and two answers in front of the user and reports the choice as a boolean.
 * Closing the dialog is left to the parent, since nothing here hides it.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { useBackKey } from '@/app/host';
import type { Agreement } from '@/app/stores';
import { AgreementLinks } from '@/common';

import { PageDialog } from './PageDialog';

type PrivacyConsentDialogProps = {
  articlesList: (Agreement | null)[];
  onDisappear?: (hasAgreed: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

/** Asks for the consent that users must give before they log in. */
export function PrivacyConsentDialog({ articlesList, onDisappear, style }: PrivacyConsentDialogProps) {
  // The empty handler means that the back key gives no answer; onDisappear is called only by the
  // two buttons.
  useBackKey(() => {});
  return (
    <PageDialog
      title="隐私保护说明"
      buttons={[
        { text: '不同意', onClick: () => onDisappear?.(false) },
        { text: '同意', onClick: () => onDisappear?.(true), primary: true },
      ]}
      style={style}
    >
      为保障您的合法权益，请您阅读并同意以下协议
      <AgreementLinks articles={articlesList} />
    </PageDialog>
  );
}
