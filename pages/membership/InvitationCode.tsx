/*
 * Turns the current company and the member type into a QR code picture, and then offers two uses
 * for it. Sharing passes the finished picture to the `InvitationPoster` page, while saving mounts
 * a modal on top of this page. Both buttons stay disabled until the picture exists, because both
 * uses need it.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { QVHeader, QVImage, Text, WideButton } from '@/common';
import { EnterpriseGate } from '@/common/gates/EnterpriseGate';

import { createJoinCode } from './parts/appQrCodes';
import { createQrCodeUrl } from './parts/createQrCodeUrl';
import { InvitationPosterModal } from './parts/InvitationPosterModal';

/**
 * Shows a QR code that a driver or a staff member can scan to join the current company. The code can be saved or
 * shared.
 */
export function InvitationCode({ route }: ScreenProps<'InvitationCode'>) {
  // 1 invites a driver. Any other value gets the staff texts, and `InviteMembers` passes 2 for
  // staff.
  const { type } = route.params;
  // The default keeps the name a string, both for the code and for the card, if the company has
  // none.
  const { enterpriseId, entName = '' } = store.userStore.enterpriseInfo;
  // An empty string means that the picture isn't ready. The page then shows a placeholder of the
  // same size, so the buttons below don't move when the code appears.
  const [qrcode, setQrcode] = useState('');
  // The modal is mounted only while this is true, so pressing the save button again after it has
  // closed starts a new one.
  const [isSaving, setIsSaving] = useState(false);

  // Runs again when the company or the member type changes. Without a company id there is nothing
  // to join, so no code is created and the buttons stay disabled.
  useEffect(() => {
    if (enterpriseId) createQrCodeUrl(createJoinCode(enterpriseId, entName, type)).then(setQrcode);
  }, [enterpriseId, entName, type]);

  return (
    <View style={styles.page}>
      <QVHeader title={type === 1 ? '邀请司机' : '邀请员工'} />
      <EnterpriseGate>
        <ScrollView contentContainerStyle={styles.content}>
          <View style={styles.card}>
            <Text style={styles.enterprise}>{entName}</Text>
            <Text style={styles.text}>{`扫描二维码，作为${type === 1 ? '司机' : '员工'}加入企业`}</Text>
            {qrcode ? (
              <QVImage source={{ uri: qrcode }} width={px2dp(440)} height={px2dp(440)} />
            ) : (
              <View style={styles.codePlaceholder} />
            )}
          </View>
          <WideButton
            text="分享二维码"
            disabled={!qrcode}
            onClick={() => goTo('InvitationPoster', { type, qrcode, isToShare: true })}
            style={styles.button}
          />
          <WideButton
            variant="outlined"
            text="保存到相册"
            disabled={!qrcode}
            onClick={() => setIsSaving(true)}
            style={styles.button}
          />
        </ScrollView>
      </EnterpriseGate>
      {isSaving && <InvitationPosterModal type={type} qrcode={qrcode} changeVisible={() => setIsSaving(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: 24, alignItems: 'center' },
  card: {
    width: '100%',
    alignItems: 'center',
    paddingVertical: 32,
    paddingHorizontal: 20,
    marginBottom: 16,
    borderRadius: 12,
    backgroundColor: Colors.fill1,
  },
  enterprise: { fontSize: 18, lineHeight: 26, fontWeight: '600', color: Colors.text6, textAlign: 'center' },
  text: { marginTop: 8, marginBottom: 24, fontSize: 14, color: Colors.text3 },
  codePlaceholder: { width: px2dp(440), height: px2dp(440), backgroundColor: Colors.fill2 },
  button: { marginTop: 16 },
});
