import { useState } from 'react';

import { Colors } from '@/app/theme';
import { FormDialog } from '@/business/oil/FormDialog';
import { QVTextArea } from '@/common';

type RejectionDialogProps = { onClose: () => void; onReject: (reason: string) => Promise<void> };

/** Asks the company why it rejects a loan application. The dialog stays open while the rejection is being submitted. */
export function RejectionDialog({ onClose, onReject }: RejectionDialogProps) {
  const [reason, setReason] = useState('');
  return (
    <FormDialog
      title="拒绝理由"
      buttons={[
        { text: '取消', onClick: onClose },
        { text: '确定', onClick: () => onReject(reason), primary: true, disabled: !reason },
      ]}
    >
      <QVTextArea
        autoFocus
        accessibilityLabel="拒绝理由"
        placeholder="请输入拒绝理由"
        maxLength={20}
        value={reason}
        onChangeText={setReason}
        containerStyle={{ alignSelf: 'stretch', backgroundColor: Colors.fill3 }}
      />
    </FormDialog>
  );
}
