/*
 * Searches companies by name and reports the selected one to whichever form is listening. The
 * result travels as a message, not as a route parameter, so this page needs no knowledge of its
 * caller. InsuranceTypeForm is one listener and stores the company as the policy holder.
 */
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goBack, msg } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { SelectPage, Text } from '@/common';
import { Picture } from '@/images';

/** Lets the user search for a company, and select it as the vehicle's owner, the insured party or the policy holder. */
export const FactoringEnterpriseChoice = () => (
  <SelectPage
    title="选择企业"
    placeholder="请输入企业名称进行搜索"
    {...lists.factoring.allEnterprise}
    isPagination={false}
    paramsOf={(entName) => ({ entName })}
    keyProps="enterpriseId"
    emptyText="暂无该企业"
    idleText="暂无数据"
    searchDelayMs={1000}
    renderRow={(company) => (
      <View style={styles.row}>
        <Picture name="iconCompanyYellow" size={px2dp(56)} />
        <Text style={styles.name}>{company.entName}</Text>
      </View>
    )}
    onSelect={(company) => {
      // The whole company record is sent, and listeners read enterpriseId and entName from it. The
      // message goes out before this page closes.
      msg.emit('enterpriseSelectionCallback', company);
      goBack();
    }}
  />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(20) },
  name: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42) },
});
