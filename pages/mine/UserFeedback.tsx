/*
 * Keeps the whole draft of the feedback in one state object and hands its parts, with functions to
 * change them, to the sections of the page. Pictures and voice notes are uploaded as soon as they
 * are added, so submitting sends only their file ids. After a successful submission the button is
 * disabled and a timer closes the page.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import { goBack, runCancellable, tip, useInterval } from '@/app/navigation';
import { uploadImage, uploadVoice } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { Button, withProgress } from '@/common';
import { useIsPageFocused } from '@/common/page/useIsPageFocused';

import { type Contact, type Feedback, toFeedbackRecord, validateFeedback } from './feedback/feedback';
import { FeedbackContact } from './feedback/FeedbackContact';
import { FeedbackImageGrid } from './feedback/FeedbackImageGrid';
import { FeedbackTextBox } from './feedback/FeedbackTextBox';
import { FeedbackVoicePanel } from './feedback/FeedbackVoicePanel';

const uploadPath = 'upload?dirName=userFeedback';
/**
 * How long the message about the successful submission can be read before the page closes.
 */
const readingTimeMs = 2000;
/**
 * Returns a new list, because state must not be changed in place. Removing index 1 from [a, b, c]
 * gives [a, c].
 */
const removeAt = <Item,>(list: Item[], index: number) => list.filter((_, otherIndex) => otherIndex !== index);

/** Lets the user send feedback to the platform, as text, pictures and voice notes. */
export function UserFeedback() {
  const [feedback, setFeedback] = useState<Feedback>({
    text: '',
    imageFileIds: [],
    voiceMessages: [],
    isAnonymous: false,
    contact: { name: '', mobile: '' },
  });
  const { imageFileIds, voiceMessages, isAnonymous, contact } = feedback;
  // Stays false after a failed attempt, so the user can try again.
  const [isSent, setSent] = useState(false);
  const [isSpeakButtonHeld, setIsSpeakButtonHeld] = useState(false);
  /** Uploads may finish after other changes, so each change is applied to the latest state. */
  const updateFeedback = (getChanges: (previous: Feedback) => Partial<Feedback>) =>
    setFeedback((previous) => ({ ...previous, ...getChanges(previous) }));

  // A message may have opened another page on top of this one. `goBack` would close that page instead.
  const isFocused = useIsPageFocused();
  useInterval(goBack, isSent && isFocused ? readingTimeMs : null);

  // Adds the picture only after the platform has returned its id, so a failure leaves nothing to
  // clean up. It handles both a refused and a broken upload itself and doesn't reject, so the loop
  // in selectAndAddImages goes on to the next picture.
  async function addImage(path: string) {
    try {
      const reply = await withProgress('正在上传...', () => uploadImage(uploadPath, path));
      if (reply.success)
        updateFeedback((previous) => ({ imageFileIds: [...previous.imageFileIds, reply.data.localId] }));
      else tip('上传失败，请重试');
    } catch {
      tip('上传出错，请重试');
    }
  }

  // Collects the paths that the chooser reports one by one, and starts uploading only when
  // choosing has ended.
  async function selectAndAddImages() {
    const paths: string[] = [];
    await runCancellable(() => DataModule.chooseImage((path) => paths.push(path)));
    // One upload at a time keeps the pictures in the order in which they were chosen.
    for (const path of paths) await addImage(path);
  }

  // Shows the note at once, with an empty voiceUrl that marks it as still uploading. The upload
  // then either fills in the id or removes the note. The local path identifies the note, so it
  // must differ for each recording.
  async function addVoice(localVoice: string, voiceLen: number) {
    updateFeedback((previous) => ({
      voiceMessages: [...previous.voiceMessages, { localVoice, voiceLen, voiceUrl: '' }],
    }));
    // A broken upload becomes `undefined`, so it is treated below like a refused one.
    const reply = await uploadVoice(uploadPath, localVoice).catch(() => undefined);
    if (!reply?.success) tip('语音发送失败，请重试');
    updateFeedback((previous) => ({
      voiceMessages: previous.voiceMessages.flatMap((voice) => {
        // The note is found by its path and not by its position, because others may have been
        // added or deleted during the upload. If the user has deleted this note, nothing matches
        // and the list keeps its content. An empty array makes flatMap drop the note: if A fails
        // in [A, B], [B] remains.
        if (voice.localVoice !== localVoice) return voice;
        return reply?.success ? { ...voice, voiceUrl: reply.data.localId } : [];
      }),
    }));
  }

  async function submit() {
    // This check also stops the submission while a voice note is still without its file id.
    const errorMessage = validateFeedback(feedback);
    if (errorMessage) return tip(errorMessage);
    const reply = await api.user.addUserFeedback(toFeedbackRecord(feedback));
    if (reply.success) tip('提交成功');
    else tip(reply.isLost ? '网络异常，您的意见可能已经提交' : '提交失败');
    setSent(reply.success);
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" scrollEnabled={!isSpeakButtonHeld}>
        <FeedbackTextBox onChangeText={(text) => updateFeedback(() => ({ text }))} />
        <FeedbackImageGrid
          imageList={imageFileIds}
          uploadImage={selectAndAddImages}
          delImage={(index) => updateFeedback((previous) => ({ imageFileIds: removeAt(previous.imageFileIds, index) }))}
        />
        <FeedbackVoicePanel
          voiceList={voiceMessages}
          addVoice={addVoice}
          onHoldChange={setIsSpeakButtonHeld}
          delVoice={(index) =>
            updateFeedback((previous) => ({ voiceMessages: removeAt(previous.voiceMessages, index) }))
          }
        />
        <FeedbackContact
          {...contact}
          checked={isAnonymous}
          switchChecked={() => updateFeedback((previous) => ({ isAnonymous: !previous.isAnonymous }))}
          onChangeContract={(field: keyof Contact, text) =>
            updateFeedback((previous) => ({ contact: { ...previous.contact, [field]: text } }))
          }
        />
      </ScrollView>
      <View style={styles.footer}>
        <Button.Submit
          text="提交"
          disabled={isSent}
          onClick={submit}
          boxStyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      </View>
    </View>
  );
}

/**
 * The button's radius is half its height, 44 of 88, which makes its ends round.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  footer: { minHeight: px2dp(176), alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.fill1 },
  button: { width: px2dp(590), height: px2dp(88), borderRadius: px2dp(44) },
  buttonText: { fontSize: px2dp(32) },
});
