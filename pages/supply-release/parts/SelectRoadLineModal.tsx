/*
 * Fits the shared search sheet to route lines, which the parent loads and passes in. Typed text
 * goes out through `listRoadLineByEntId`, and the outcome comes back through `roadLineList` and
 * `onRetry`, from which the results area picks failure, loading, no match or the list.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { cache } from '@/app/storage';
import { Colors, px2dp } from '@/app/theme';
import { formatRoadName, type Road } from '@/business/freight';
import { LoadFailed, Loading, QVEmpty, Text } from '@/common';

import type { NamedItem } from '../sourceForm';

import { SearchPickSheet } from './SearchPickSheet';

type RoadRow = Road & { id: string };
/**
 * `onRetry` is tested before the list, because an undefined list would otherwise show as loading
 * after a failure. An empty array means that nothing was found.
 */
type SelectRoadLineModalProps = {
  selectVisible: boolean;
  chagneSelectVisible: () => void; // sic
  /**
   * Gets just the id and the formatted road name, while the history keeps the full row, since
   * `formatRoadName` needs it again for display.
   */
  onChange: (key: 'selectRoadLineMap', road: NamedItem) => unknown;
  /** Initial search text. */
  name?: string;
  /** undefined while loading. */
  roadLineList?: readonly RoadRow[];
  /** Only set if the lines failed to load: loads them again. */
  onRetry?: () => unknown;
  /** The reason for the failure, if the platform gave one. */
  failureReason?: string;
  /**
   * Called with the trimmed text on each change of the search field. Narrowing the list is its
   * job: the results area ignores the text and shows `roadLineList` as it is.
   */
  listRoadLineByEntId: (name: string) => unknown;
};

/** A sheet for selecting the route line of the source. */
export const SelectRoadLineModal = ({
  onChange,
  roadLineList,
  onRetry,
  failureReason,
  ...props
}: SelectRoadLineModalProps) => (
  <SearchPickSheet<RoadRow>
    visible={props.selectVisible}
    onClose={props.chagneSelectVisible}
    title="选择路线"
    placeholder="输入路线名称"
    initialText={props.name}
    historyKey={cache.SELECT_ROAD_LINE_HISTORY_LIST}
    onSelect={(road) => onChange('selectRoadLineMap', { id: road.id, name: formatRoadName(road) })}
    onSearch={props.listRoadLineByEntId}
    renderRow={(road) => <Text style={styles.name}>{formatRoadName(road)}</Text>}
    renderResults={(_, renderSelectableRow) => {
      if (onRetry) return <LoadFailed reason={failureReason} onRetry={onRetry} />;
      if (!roadLineList) return <Loading />;
      if (!roadLineList.length) return <QVEmpty emptyImg="empty07" desc="未搜索到相关路线" />;
      return <ScrollView keyboardShouldPersistTaps="handled">{roadLineList.map(renderSelectableRow)}</ScrollView>;
    }}
  />
);

const styles = StyleSheet.create({
  name: { flex: 1, paddingVertical: px2dp(20), fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
});
