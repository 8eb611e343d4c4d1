/*
 * Shows a searchable list of route lines, each as a card that opens its detail page. The search
 * text is the only state here: a change gives `RecordList` new `params`, which it hands to the
 * list view. Edits made on other pages arrive through the "refrashLineList" event instead.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { formatRoadName, type Road } from '@/business/freight';
import { SearchFilterBar, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { cardStyles } from './cardStyles';
import { RecordList } from './RecordList';

/**
 * The type adds a required `id` because the "LineDetail" route demands one. A record without
 * `sonRoadLine` counts as 0 sub-lines.
 */
const RoadLineCard = ({ line }: { line: Road & { id: string } }) => (
  <Touchable accessibilityRole="button" onPress={() => goTo('LineDetail', { detail: line })} style={cardStyles.box}>
    <Text style={cardStyles.note}>{line.createTime}</Text>
    <View style={cardStyles.row}>
      <Picture name="iconPath" size={px2dp(40)} />
      <Text numberOfLines={2} style={cardStyles.title}>
        {formatRoadName(line)}
      </Text>
    </View>
    <View style={styles.sublines}>
      <Text style={cardStyles.text}>{`子路线：${line.sonRoadLine?.length ?? 0}条`}</Text>
    </View>
  </Touchable>
);

/** The list of the company's route lines. */
export function RoadLines() {
  const [roadName, setRoadName] = useState('');
  // `changeEvent` must keep this exact spelling, since it has to match the name under which the
  // event is sent.
  return (
    <>
      <SearchFilterBar placeholder="请输入路线名称" onChange={setRoadName} />
      <RecordList
        {...lists.salesman.pageRoad}
        params={{ roadName, status: '' }}
        changeEvent="refrashLineList"
        renderRow={(line) => <RoadLineCard line={line} />}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sublines: {
    marginTop: px2dp(20),
    paddingHorizontal: px2dp(20),
    paddingVertical: px2dp(14),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
});
