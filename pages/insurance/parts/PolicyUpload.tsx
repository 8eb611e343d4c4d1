/*
 * Lets the provider attach files to each policy and fill in its number and dates. The drafts
 * belong to the caller; this component stores only which policy the upload sheet is open for. The
 * sheet hands uploaded files to `addFiles`, which appends them and, for a policy that had none,
 * starts `readPolicy` to fill the empty fields. Every change, whether typed, picked, read or
 * deleted, goes through `updatePolicy`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import { runCancellable, tip, withPageLock } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import {
  AddImageFrame,
  BottomAction,
  type DocumentFile,
  DocumentSourceSheet,
  FileUploader,
  InputCell,
  isPdf,
  SelectCell,
} from '@/business/insurance';
import { SectionCard } from '@/common';

import { emptyPolicyData, maxPolicyFiles, type PolicyData, type PolicyDraft } from '../quotation';

/**
 * `as const` keeps the field names as literal types, so that they can index a `PolicyDraft`
 * directly.
 */
export const policyTimeFields = [
  { field: 'activeStart', label: '生效时间' },
  { field: 'activeEnd', label: '到期时间' },
  { field: 'policyCreateTime', label: '出单时间' },
] as const;

type PolicyUploadProps = {
  policies: readonly PolicyDraft[];
  /**
   * Takes a function of the previous drafts rather than a new list, because recognition and the
   * date picker finish later, when the `policies` of the render that started them may be outdated.
   */
  onChange: (update: (previous: PolicyDraft[]) => PolicyDraft[]) => unknown;
};

/** Uploads the files of each policy. The platform reads the policy's number and dates from the first file. */
export function PolicyUpload({ policies, onChange }: PolicyUploadProps) {
  // Holds the key instead of the policy, so that `selectedPolicy` is looked up in the current
  // drafts on each render. Undefined means that the sheet is closed.
  const [selectedPolicyKey, setSelectedPolicyKey] = useState<PolicyDraft['key']>();
  const updatePolicy = (key: PolicyDraft['key'], getChanges: (policy: PolicyDraft) => Partial<PolicyDraft>) =>
    onChange((previous) =>
      previous.map((policy) => (policy.key === key ? { ...policy, ...getChanges(policy) } : policy)),
    );

  // Each field is merged on its own. If the provider has typed the number P1 and the reply
  // contains P2 and a start time, P1 stays and only the start time is filled in.
  async function readPolicy(key: PolicyDraft['key'], file: DocumentFile) {
    const recognise = isPdf(file) ? api.insurance.companyOcrPdfPolicyPdf : api.insurance.companyOcrPdfPolicy;
    const reply = await recognise({ fileId: file.localId });
    // A failed recognition changes nothing in the draft: the file stays, and the fields can be
    // filled in by hand.
    if (!reply.success) return tip(reply.msg);
    // Keep what the provider has already typed, and ignore the reply if the file has been deleted.
    updatePolicy(key, (policy) =>
      policy.files[0]?.localId !== file.localId
        ? {}
        : Object.fromEntries(
            (Object.keys(emptyPolicyData) as (keyof PolicyData)[]).map((field) => [
              field,
              policy[field] || reply.data?.[field] || '',
            ]),
          ),
    );
  }
  function addFiles(key: PolicyDraft['key'], newFiles: DocumentFile[]) {
    // Refers to the drafts before this upload. Only files added to an empty policy trigger
    // recognition; later ones are just appended.
    const hadNoFiles = !policies.find((policy) => policy.key === key)?.files.length;
    // Caps the list whatever the sheet returns: with 4 files present and 3 new ones, the first 5
    // of the 7 are kept.
    updatePolicy(key, ({ files }) => ({ files: [...files, ...newFiles].slice(0, maxPolicyFiles) }));
    if (hadNoFiles) void withPageLock(() => runCancellable(() => readPolicy(key, newFiles[0])));
  }
  // The warning is limited to policies with more than one file, because deleting the only file
  // clears the fields anyway.
  function removeFile(policy: PolicyDraft, file: DocumentFile) {
    // The number and dates are not read again, because the provider may have corrected them already.
    if (policy.files.length > 1 && file === policy.files[0] && (policy.policyNo || policy.activeStart))
      tip('保单号和时间可能来自已删除的文件，请核对');
    // Files are compared by object identity, so `file` must be the very object from the draft.
    // Removing the last one also clears the number and dates; otherwise `readPolicy` would keep
    // the old values when a new file is uploaded.
    updatePolicy(policy.key, ({ files }) => {
      const remainingFiles = files.filter((other) => other !== file);
      return remainingFiles.length ? { files: remainingFiles } : { files: remainingFiles, ...emptyPolicyData };
    });
  }
  // An empty field is passed as undefined, so the picker gets no default instead of an empty
  // string.
  async function selectTime({ key, ...policy }: PolicyDraft, { field, label }: (typeof policyTimeFields)[number]) {
    const time = await DataModule.selectDate({
      format: 'yyyy-MM-dd HH:mm:ss',
      title: label,
      defaultTime: policy[field] || undefined,
    });
    // Without a returned time the field keeps its value.
    if (time) updatePolicy(key, () => ({ [field]: time }));
  }

  const selectedPolicy = policies.find(({ key }) => key === selectedPolicyKey);
  return (
    <>
      {policies.map((policy) => (
        <SectionCard key={policy.key} title={policy.title}>
          <View style={styles.files}>
            {policy.files.map((file, index) => (
              <FileUploader
                key={file.localId}
                label={`${policy.title}${index + 1}`}
                sourceFile={file}
                renderChildren={() => <BottomAction text="删除" onPress={() => removeFile(policy, file)} />}
              />
            ))}
            {policy.files.length < maxPolicyFiles ? (
              <AddImageFrame label={`上传${policy.title}`} onChecked={() => setSelectedPolicyKey(policy.key)} />
            ) : null}
          </View>
          <InputCell
            label="保单号"
            value={policy.policyNo}
            onChangeText={(policyNo) => updatePolicy(policy.key, () => ({ policyNo }))}
          />
          {policyTimeFields.map((timeField) => (
            <SelectCell
              key={timeField.field}
              label={timeField.label}
              value={policy[timeField.field]}
              onSelect={() => selectTime(policy, timeField)}
              bottomLine={timeField.field !== 'policyCreateTime'}
            />
          ))}
        </SectionCard>
      ))}
      <DocumentSourceSheet
        visible={Boolean(selectedPolicyKey)}
        onClose={() => setSelectedPolicyKey(undefined)}
        uploadPath="upload?dirName=pellwyn"
        wrongTypeMessage="保单只支持上传pdf格式"
        maxCount={maxPolicyFiles - (selectedPolicy?.files.length ?? 0)}
        onUploaded={(files) => selectedPolicy && addFiles(selectedPolicy.key, files)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(20), marginBottom: px2dp(12) },
});
