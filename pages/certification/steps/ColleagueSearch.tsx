/*
 * Finds companies through a colleague's mobile number. One component shows two screens: a form for
 * the number and, once `result` is set, the list of matching companies. Joining is left to the
 * parent through `onJoin`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import type { Enterprise } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import type { DriverColleague } from '@/business/enterprise/apiTypes';
import { QVInput, Text } from '@/common';

import { EnterpriseResults } from './EnterpriseResults';
import { SearchStep } from './SearchStep';

type ColleagueSearchProps = { onBack: () => void; onJoin: (enterprise: Enterprise) => unknown };

/** Looks up a colleague's mobile number to find the companies that the colleague belongs to. */
export function ColleagueSearch({ onBack, onJoin }: ColleagueSearchProps) {
  const [mobile, setMobile] = useState('');
  // Undefined shows the form, and a value shows the results. The searched number is kept with the
  // reply, so the header still names the right one if the field was edited while the request was
  // running.
  const [result, setResult] = useState<DriverColleague & { searchedMobile: string }>();

  async function search() {
    if (!mobile) return tip('请输入11位手机号');
    const reply = await api.user.listEnterpriseByMobileOnUser({ mobile });
    if (!reply.success) return tip(reply.msg);
    // A missing list and an empty list are treated alike. The results screen therefore has at
    // least one company to show.
    if (!reply.data?.enterpriseInfos?.length) return tip('没查询到企业');
    setResult({ ...reply.data, searchedMobile: mobile });
  }

  // The component stays mounted while the results replace the form, so `mobile` survives and the
  // number is still filled in after going back.
  if (result) {
    const colleagueHeader = (
      <Text style={styles.colleague}>{`匹配的同事：${result.partnerName ?? ''}（${result.searchedMobile}）`}</Text>
    );
    // Going back from the results only clears them. On the form below, the same button calls the
    // parent's `onBack` and leaves this search.
    return (
      <SearchStep header={colleagueHeader} onBack={() => setResult(undefined)}>
        <EnterpriseResults
          enterprises={result.enterpriseInfos ?? []}
          onJoin={onJoin}
          isHighlighted={({ state }) => state === 1}
        />
      </SearchStep>
    );
  }
  return (
    <SearchStep title="手动输入手机号" onBack={onBack} onNext={search}>
      <View style={styles.content}>
        <Text style={styles.text}>请输入同事手机号，系统将自动匹配手机号对应的共同企业</Text>
        <QVInput
          value={mobile}
          onChangeText={setMobile}
          placeholder="请输入11位手机号"
          keyboardType="phone-pad"
          border="bottom"
          clearable
          maxLength={11}
          style={styles.field}
          inputStyle={styles.inputText}
        />
      </View>
    </SearchStep>
  );
}

const styles = StyleSheet.create({
  colleague: { padding: px2dp(30), fontSize: px2dp(28), color: Colors.text4, backgroundColor: Colors.fill4 },
  content: { paddingHorizontal: px2dp(30) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  field: {
    height: px2dp(100),
    marginTop: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border2,
  },
  inputText: { fontSize: px2dp(34) },
});
