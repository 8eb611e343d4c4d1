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

import { mostPolicyFiles, noFacts, type Policy, type PolicyFacts } from '../quotation';

export const policyTimes = [
  { field: 'activeStart', label: '生效时间' },
  { field: 'activeEnd', label: '到期时间' },
  { field: 'policyCreateTime', label: '出单时间' },
] as const;

type PolicyUploadProps = {
  policies: readonly Policy[];
  onChange: (change: (now: Policy[]) => Policy[]) => unknown;
};

/** Uploads the files of each policy. The platform reads the policy's number and dates from the first file. */
export function PolicyUpload({ policies, onChange }: PolicyUploadProps) {
  const [adding, setAdding] = useState<Policy['name']>();
  const update = (name: Policy['name'], change: (policy: Policy) => Partial<Policy>) =>
    onChange((all) => all.map((policy) => (policy.name === name ? { ...policy, ...change(policy) } : policy)));

  async function read(name: Policy['name'], file: DocumentFile) {
    const ask = isPdf(file) ? api.insurance.companyOcrPdfPolicyPdf : api.insurance.companyOcrPdfPolicy;
    const reply = await ask<Partial<PolicyFacts> | null>({ fileId: file.localId });
    if (!reply.success) return tip(reply.msg);
    // Keep what the provider has already typed, and ignore the reply if the file has been deleted.
    update(name, (policy) =>
      policy.files[0]?.localId !== file.localId
        ? {}
        : Object.fromEntries(
            (Object.keys(noFacts) as (keyof PolicyFacts)[]).map((fact) => [
              fact,
              policy[fact] || reply.data?.[fact] || '',
            ]),
          ),
    );
  }
  function add(name: Policy['name'], arrived: DocumentFile[]) {
    const isFirst = !policies.find((policy) => policy.name === name)?.files.length;
    update(name, ({ files }) => ({ files: [...files, ...arrived].slice(0, mostPolicyFiles) }));
    if (isFirst) void withPageLock(() => runCancellable(() => read(name, arrived[0])));
  }
  function remove(policy: Policy, file: DocumentFile) {
    // The number and dates are not read again, because the provider may have corrected them already.
    if (policy.files.length > 1 && file === policy.files[0] && (policy.policyNo || policy.activeStart))
      tip('保单号和时间可能来自已删除的文件，请核对');
    update(policy.name, ({ files }) => {
      const left = files.filter((other) => other !== file);
      return left.length ? { files: left } : { files: left, ...noFacts };
    });
  }
  async function chooseTime({ name, ...policy }: Policy, { field, label }: (typeof policyTimes)[number]) {
    const time = await DataModule.selectDate({
      format: 'yyyy-MM-dd HH:mm:ss',
      title: label,
      defaultTime: policy[field] || undefined,
    });
    if (time) update(name, () => ({ [field]: time }));
  }

  const current = policies.find(({ name }) => name === adding);
  return (
    <>
      {policies.map((policy) => (
        <SectionCard key={policy.name} title={policy.title}>
          <View style={styles.files}>
            {policy.files.map((file, position) => (
              <FileUploader
                key={file.localId}
                label={`${policy.title}${position + 1}`}
                sourceFile={file}
                renderChildren={() => <BottomAction text="删除" onPress={() => remove(policy, file)} />}
              />
            ))}
            {policy.files.length < mostPolicyFiles ? (
              <AddImageFrame label={`上传${policy.title}`} onChecked={() => setAdding(policy.name)} />
            ) : null}
          </View>
          <InputCell
            label="保单号"
            value={policy.policyNo}
            onChangeText={(policyNo) => update(policy.name, () => ({ policyNo }))}
          />
          {policyTimes.map((time) => (
            <SelectCell
              key={time.field}
              label={time.label}
              value={policy[time.field]}
              onSelect={() => chooseTime(policy, time)}
              bottomLine={time.field !== 'policyCreateTime'}
            />
          ))}
        </SectionCard>
      ))}
      <DocumentSourceSheet
        visible={Boolean(adding)}
        onClose={() => setAdding(undefined)}
        directory="upload?dirName=pellwyn"
        wrongTypeMessage="保单只支持上传pdf格式"
        maxCount={mostPolicyFiles - (current?.files.length ?? 0)}
        onUploaded={(files) => current && add(current.name, files)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(20), marginBottom: px2dp(12) },
});
