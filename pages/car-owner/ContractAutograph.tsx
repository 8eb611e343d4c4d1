/*
 * Takes the user's handwritten signature and signs the contract with it. A hint is shown first;
 * once the user continues, the screen turns to landscape and the signature pad appears. Confirming
 * saves the drawing to a file, uploads it, and signs with the id of the upload, each step
 * depending on the one before. The screen is turned back to portrait before the result page opens,
 * or when this page unmounts.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { goBack, goTo, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { uploadAndDeletePrivatePicture } from '@/business/certificates';
import { bizComponents, Button, QVHeader, showFailure, Text, Touchable } from '@/common';

import { leaveSignedContract, signContract } from './contracts';
import { AutographLandscapeHint } from './parts/AutographLandscapeHint';

const { SignatureCapture } = bizComponents;

/** Lets the user sign the contract on the screen, with the phone turned sideways. */
export function ContractAutograph({ route }: ScreenProps<'ContractAutograph'>) {
  const { data: contract, routerFrom } = route.params;
  const [isReady, setIsReady] = useState(false);
  // Set as soon as the first stroke begins. It hides the hint text and enables the confirm button.
  const [hasSignature, setHasSignature] = useState(false);
  const signatureRef = useRef<bizComponents.SignatureHandle>(null);

  // Landscape starts only after the hint is dismissed. The cleanup restores portrait however the
  // page is closed, so that other pages do not stay sideways.
  useEffect(() => {
    if (!isReady) return;
    DataModule.lockToLandscape();
    return () => void DataModule.lockToPortrait();
  }, [isReady]);

  // The pad and the flag have to be reset together, or the confirm button would stay enabled above
  // an empty pad.
  function clear() {
    signatureRef.current?.clear();
    setHasSignature(false);
  }
  /** Leaves the contract, because it may already be signed. The list of contracts shows whether it is. */
  function leaveForContractList() {
    leaveSignedContract(routerFrom);
    goTo('ContractSYSList');
  }
  async function confirm() {
    const path = await signatureRef.current?.save();
    if (!path) return tip('请先签名');
    const uploadReply = await uploadAndDeletePrivatePicture('upload?dirName=contract', path);
    // Nothing has been signed at this point, so the page stays open and the user can confirm
    // again. The reply itself may be missing, which is why there is a message to fall back on.
    if (!uploadReply?.success) return tip(uploadReply?.msg ?? '签名上传失败，请重试');
    const reply = await signContract(contract, routerFrom, uploadReply.data.localId);
    if (!reply.success) {
      // Leave the contract before the dialog opens. 知道了 only closes the dialog, so the contract must no longer be open
      // below it.
      if (reply.isLost) leaveForContractList();
      // If the server did answer with a failure, the page stays open with the drawing still on the
      // pad, so the user can confirm again.
      return showFailure(reply, () => {}, tip, '合同可能已经签署');
    }
    // The cleanup of the effect runs only when this page unmounts, which opening the next page
    // need not cause. Portrait is therefore restored and awaited here first.
    await DataModule.lockToPortrait();
    // The reply is spread last, so its fields replace those of the unsigned contract that have the
    // same names.
    goTo('ContractSignResult', { routerFrom, data: { ...contract, ...reply.data } });
  }

  if (!isReady) return <AutographLandscapeHint setShowAutograph={() => setIsReady(true)} />;
  // The hint lies over the pad but ignores touches, so the first stroke reaches the pad below it.
  return (
    <View style={styles.page}>
      <QVHeader
        title="手写签名"
        titleStyle={styles.title}
        onLeftMenuPress={goBack}
        renderRight={() => (
          <View style={styles.buttons}>
            <Touchable accessibilityRole="button" onPress={clear} style={styles.button}>
              <Text style={styles.buttonText}>重写</Text>
            </Touchable>
            <Button.Submit text="确定" disabled={!hasSignature} onClick={confirm} boxStyle={styles.confirmButton} />
          </View>
        )}
      />
      <View style={styles.frame}>
        <SignatureCapture ref={signatureRef} onBegin={() => setHasSignature(true)} />
        {hasSignature ? null : (
          <View pointerEvents="none" style={styles.hint}>
            <Text style={styles.hintText}>
              请在此处<Text style={styles.red}>正楷</Text>书写您的<Text style={styles.red}>真实姓名</Text>
            </Text>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  title: { fontWeight: 'bold' },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), marginRight: px2dp(24) },
  button: { height: 44, justifyContent: 'center', paddingHorizontal: px2dp(16) },
  buttonText: { fontSize: px2dp(30), color: Colors.text4 },
  confirmButton: { width: px2dp(112), height: px2dp(60), borderRadius: px2dp(8) },
  frame: { flex: 1, margin: px2dp(32), borderWidth: 1, borderColor: Colors.border2 },
  hint: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  hintText: { fontSize: px2dp(32), lineHeight: px2dp(68), color: Colors.text3 },
  red: { color: Colors.danger4 },
});
