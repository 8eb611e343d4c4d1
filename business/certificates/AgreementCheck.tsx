import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { runInBackground, useReloadOnFocus } from '@/app/navigation';
import type { Agreement } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { AgreementLinks, Check, Text } from '@/common';
import { getAgreementByArray } from '@/common/agreements/getAgreementByArray';

const placeholderArticle: Pick<Agreement, 'title'> = { title: '协议加载中，点击重试' };

type AgreementCheckProps = { isAgree: boolean; onChange: (field: 'isAgree', isAgree: boolean) => unknown };

/**
 * A checkbox to accept the freight transport agreement, with a link to read it. The form decides what the user can do
 * without accepting the agreement.
 */
export function AgreementCheck({ isAgree, onChange }: AgreementCheckProps) {
  /** Undefined until the agreements have loaded. */
  const [agreements, setAgreements] = useState<Agreement[]>();

  const showAgreements = (articles: Agreement[]) => setAgreements(articles.filter(({ title }) => title));
  const load = () => void getAgreementByArray(['logiticsAgreement'], showAgreements); // sic
  useReloadOnFocus(() => agreements ?? runInBackground(load));

  return (
    <View style={styles.row}>
      <Check label="我已阅读并同意" checked={isAgree} onCheck={() => onChange('isAgree', !isAgree)} />
      <Text style={styles.text}>
        我已阅读并同意
        <AgreementLinks articles={agreements ?? [placeholderArticle]} onOpen={agreements ? undefined : load} />
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(12), paddingBottom: px2dp(32) },
  text: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text4 },
});
