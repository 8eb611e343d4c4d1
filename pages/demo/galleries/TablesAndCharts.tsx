/*
 * Shows tables, a line chart, request states and oil card faces, with the empty or failed look
 * next to the filled one where there is one. The sample rows and the chart series are calculated
 * once when the module loads, so they are the same on each render. Presses on a place name or a
 * card are answered with a `tip`, which shows that the callbacks arrive.
 */
import { ScrollView, View } from 'react-native';

import { tip } from '@/app/navigation';
import { EntityOilCardFace } from '@/business/cards';
import { ApiStateView, Table, TableColumn } from '@/common';
import { LineAreaChart } from '@/common/charts/LineAreaChart';
import { EmptyView } from '@/common/messages/EmptyView';

import { Case } from '../parts/Case';

/**
 * Header and body cells get their widths separately, so 80 for 车次 and 90 for 吨数 must be repeated
 * on the matching `TableColumn` below. The first and last columns leave the width out in both
 * places.
 */
const columns = [{ name: '装货地' }, { name: '车次', width: 80 }, { name: '吨数', width: 90 }, { name: '运费（元）' }];
/**
 * Trips fall by 7 per row: 42, 35, 28, 21, 14. The other figures are multiples of them, so the
 * first row shows 42 * 32 = 1344 and 42 * 3200 = 134400. From an eighth row on the numbers would
 * be negative.
 */
const places = ['昆明市官渡区大板桥街道物流园', '大理市', '曲靖市', '玉溪市', '楚雄市'].map((place, i) => ({
  place,
  trips: 42 - i * 7,
}));
/**
 * The index starts at 0 and gets 1 added before padding, so the labels run from 12-01 to 12-30.
 */
const days = Array.from({ length: 30 }, (_, i) => `12-${String(i + 1).padStart(2, '0')}`);
/**
 * Built from `days`, so labels and values have the same length and match by index. The curve is a
 * sine wave of height 30 around 40 that rises by 1 a day: index 0 gives 40, and index 5 gives
 * about 40 + 29.9 + 5, rounded to 75. It stays positive, as the wave alone never falls below 10.
 */
const values = days.map((_, i) => Math.round(40 + 30 * Math.sin(i / 3) + i));

/** Tables, charts and cards, and what is shown if a request fails or returns nothing. */
export default function TablesAndCharts() {
  return (
    <ScrollView contentContainerStyle={{ paddingVertical: 12 }}>
      <Case fullWidth title="Table">
        <Table headData={columns} list={places}>
          {({ place, trips }) => (
            <>
              <TableColumn value={place} click={tip} />
              <TableColumn value={trips} width={80} />
              <TableColumn value={trips * 32} width={90} />
              <TableColumn value={trips * 3200} />
            </>
          )}
        </Table>
      </Case>
      <Case fullWidth title="没有记录">
        <Table headData={columns} list={[]}>
          {() => null}
        </Table>
      </Case>
      <Case fullWidth title="LineAreaChart">
        <View style={{ height: 230, backgroundColor: '#fff' }}>
          <LineAreaChart xAxisData={days} data={values} />
        </View>
      </Case>
      <Case fullWidth title="ApiStateView">
        <View style={{ height: 360, flexDirection: 'row', backgroundColor: '#fff' }}>
          <ApiStateView apiState="failure" />
          <ApiStateView apiState="success" isEmpty />
        </View>
      </Case>
      <Case fullWidth title="EmptyView">
        <EmptyView noText="您暂时还没有修理卡哦~" noTextSecond="可联系业务员办理" />
      </Case>
      {[false, true].map((disable) => (
        <Case key={String(disable)} title={disable ? 'EntityOilCardFace · 停用' : 'EntityOilCardFace'}>
          <EntityOilCardFace
            disable={disable}
            companyType="中石油实体卡"
            companyName="顺达物流"
            owner="李建国"
            cardNumber="90 30 00 61 00 04"
            cardClick={() => tip('油卡')}
            renderBottomContent={[
              { id: 1, text: '充值' },
              { id: 2, text: '交易记录' },
            ]}
            bottomContentClick={({ text }) => tip(text)}
          />
        </Case>
      ))}
    </ScrollView>
  );
}
