/*
 * Shows a route line followed by its numbered sub-lines, all from a single query by the route's
 * id. Edit links open the forms for the route and for each sub-line, and a `refrashLineDetail`
 * event reloads everything after a save. Leaving the page, by the header or by the back key, first
 * tells the list of routes to refresh.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useBackKey } from '@/app/host';
import { goBack, goTo, type ScreenProps, sendDeviceEvent, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { formatRoadName, type Road } from '@/business/freight';
import { HeaderButton, Loaded, QVHeader, Text, Touchable, useServerData } from '@/common';
import { Picture } from '@/images';

import { cardStyles } from './parts/cardStyles';
import { LineSummary } from './parts/LineSummary';
import { regionAt } from './roadLine';

/**
 * The 3 is the mode of the routes tab in `LinaMain`. Both ways of leaving must go through this
 * function, or the list could keep showing values from before an edit.
 */
function handleBack() {
  sendDeviceEvent('refrashList', 3);
  goBack();
}

/**
 * Every link shows the same word, so `label` tells screen readers which item it edits. `hitSlop`
 * makes the small text easier to tap without changing the layout.
 */
const EditLink = ({ label, onPress }: { label: string; onPress: () => unknown }) => (
  <Touchable accessibilityRole="button" accessibilityLabel={label} hitSlop={12} onPress={onPress}>
    <Text style={styles.link}>编辑</Text>
  </Touchable>
);

/**
 * A route without sub-lines may lack the array, so it becomes an empty one: the count shows 0 and
 * no cards are drawn.
 */
function LineSections({ line }: { line: Road }) {
  const sublines = line.sonRoadLine ?? [];
  // Sub-lines are numbered by position from 1, so the first is 子路线1 whatever its id. The edit link
  // adds `pid`, the id of this route, which the form needs to query the parent again before
  // saving. The route's own summary shows the regions of its two ends, while a sub-line's summary
  // shows its full address texts.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={cardStyles.box}>
        <View style={styles.nameRow}>
          <Picture name="iconPath" size={px2dp(40)} />
          <Text style={cardStyles.title}>{formatRoadName(line)}</Text>
          <EditLink label="编辑路线" onPress={() => goTo('AddOrEditLine', { type: 'edit', item: line })} />
        </View>
        <LineSummary line={line} from={regionAt(line, 'From')} to={regionAt(line, 'To')} />
      </View>
      <View style={[cardStyles.spacedRow, styles.bar]}>
        <Text style={cardStyles.text}>{`子路线：${sublines.length}条`}</Text>
        <Text style={cardStyles.note}>{`创建时间：${line.createTime ?? ''}`}</Text>
      </View>
      {sublines.map((subline, index) => (
        <View key={subline.id ?? index}>
          <View style={styles.heading}>
            <View style={styles.marker} />
            <Text style={styles.headingText}>{`子路线${index + 1}`}</Text>
            <EditLink
              label={`编辑子路线${index + 1}`}
              onPress={() => goTo('AddOrEditLineSub', { type: 'edit', detail: { ...subline, pid: line.id } })}
            />
          </View>
          <View style={cardStyles.box}>
            <View style={cardStyles.spacedRow}>
              <Text style={cardStyles.text}>路线名</Text>
              <Text style={styles.sublineName}>{subline.name}</Text>
            </View>
            <LineSummary line={subline} from={subline.startAddressDetails} to={subline.endAddressDetails} />
            <Text style={[cardStyles.note, styles.creationTime]}>{`创建时间：${subline.createTime ?? ''}`}</Text>
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

/** The details of a route line and its sub-lines. A sub-line runs between two addresses. */
export function LineDetail({ route }: ScreenProps<'LineDetail'>) {
  const { id } = route.params.detail;
  const result = useServerData(api.salesman.queryRoad, { id });
  // `AddOrEditLineSub` sends this event after a successful save, just before it returns here.
  useDeviceEvent('refrashLineDetail', result.reload);
  // Without this, the device's back key would skip the refresh event that the header button sends.
  useBackKey(handleBack);
  // A new sub-line starts with nothing but `pid`. It comes from the route parameters and not from
  // the loaded data, so the button doesn't depend on the query.
  return (
    <View style={styles.page}>
      <QVHeader
        title="查看路线"
        onLeftMenuPress={handleBack}
        renderRight={() => (
          <HeaderButton
            text="添加子路线"
            onClick={() => goTo('AddOrEditLineSub', { type: 'add', detail: { pid: id } })}
          />
        )}
      />
      <Loaded result={result}>{(line) => <LineSections line={line} />}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(40) },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  bar: { alignItems: 'center', paddingHorizontal: px2dp(32), paddingTop: px2dp(28) },
  link: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.primary4 },
  heading: { flexDirection: 'row', alignItems: 'center', marginTop: px2dp(28), marginHorizontal: px2dp(32) },
  marker: {
    width: px2dp(6),
    height: px2dp(28),
    marginRight: px2dp(12),
    borderRadius: 3,
    backgroundColor: Colors.warning4,
  },
  headingText: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  sublineName: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6, textAlign: 'right' },
  creationTime: { marginTop: px2dp(20) },
});
