import { StyleSheet } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { Colors, px2dp } from '@/app/theme';
import { PickPage, Text } from '@/common';

type Company = { enterpriseId?: string; enterpriseName?: string };

/** The companies to which a contract can belong. */
export const ContractCompanyList = () => (
  <PickPage<Company>
    title="所属公司"
    {...lists.contract.listDepartmentEnableList}
    isPagination={false}
    paramsOf={() => ({})}
    keyProps="enterpriseId"
    event="company"
    renderRow={({ enterpriseName }) => <Text style={styles.name}>{enterpriseName}</Text>}
  />
);

const styles = StyleSheet.create({
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
});
