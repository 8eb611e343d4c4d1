/*
 * Supplies a search page with route lines, passing the typed text on as the `roadName` request
 * parameter. Pagination is off and the page size is 10000, so the lines are requested as one large
 * page. The row whose id equals `route.params.item` shows the check icon, the others an arrow.
 */
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { formatRoadName } from '@/business/freight';
import { SelectPage, Text } from '@/common';
import { Picture } from '@/images';

/** Lets the user select one of the company's route lines for a dispatch. */
export const ImmediateSendLine = ({ route }: ScreenProps<'ImmediateSendLine'>) => (
  <SelectPage
    title="选择路线"
    placeholder="输入路线名称"
    {...lists.salesman.pageRoad}
    pageSize={10000}
    isPagination={false}
    paramsOf={(roadName) => ({ roadName })}
    event="road"
    emptyText="暂无记录"
    renderRow={(road) => (
      <View style={styles.row}>
        <Text numberOfLines={2} style={styles.name}>
          {formatRoadName(road)}
        </Text>
        <Picture name={road.id === route.params.item ? 'iconSuccessBlueCircle' : 'iconRightGray02'} />
      </View>
    )}
  />
);

/**
 * `flex: 1` on the name leaves the icon its own width, so long names wrap instead of pushing it
 * out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  name: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
});
