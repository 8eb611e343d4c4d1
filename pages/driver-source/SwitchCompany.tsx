/*
 * Sets up the shared `SelectPage` as a searchable list of companies, loaded without pagination.
 * The search text is sent as `entName`, the same field that each row displays. The hall listens
 * for the event `refrashDriverSourceList`, so its spelling must stay the same on both sides.
 */
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { Colors, px2dp } from '@/app/theme';
import { SelectPage, Text } from '@/common';
import { Picture } from '@/images';

/** Lets drivers view the cargo sources of another of their companies, without changing their current company. */
export const SwitchCompany = () => (
  <SelectPage
    title="切换企业"
    placeholder="输入企业名称搜索"
    {...lists.supply.userLogined}
    isPagination={false}
    paramsOf={(entName) => ({ entName })}
    event="refrashDriverSourceList"
    keyProps="enterpriseId"
    emptyText="您暂时还没有企业可以选择~"
    emptyImg="empty01"
    renderRow={({ entName }) => (
      <View style={styles.row}>
        <View style={styles.badge}>
          <Picture name="iconCompanyBlue" size={px2dp(36)} />
        </View>
        <Text style={styles.name}>{entName}</Text>
        <Picture name="iconRightGray" size={px2dp(28)} />
      </View>
    )}
  />
);

/**
 * The badge is a circle because its radius, 36, is half its width of 72. `flex: 1` on the name
 * pushes the arrow to the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: px2dp(8) },
  badge: {
    width: px2dp(72),
    height: px2dp(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(36),
    backgroundColor: Colors.primary1,
  },
  name: { flex: 1, marginHorizontal: px2dp(20), fontSize: px2dp(30), color: Colors.text6 },
});
