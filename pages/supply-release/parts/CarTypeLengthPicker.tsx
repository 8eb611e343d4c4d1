import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, RetryButton, Text, Touchable, useServerData } from '@/common';
import { Picture } from '@/images';

import type { Named, SourceForm } from '../sourceForm';

import { ChipGroup } from './ChipGroup';

type CarTypeLengthPickerProps = {
  visible: boolean;
  changeVisible: (visible: boolean) => unknown;
  getData: (chosen: {
    carModel: SourceForm['truckTypeRequests'];
    carLength: SourceForm['truckLengthRequests'];
    carQuota: '';
  }) => unknown;
};

type PartProps = {
  title: string;
  /** The rows, as `useServerData` returns them. */
  result: { data?: Named[] | null; failed: boolean; reload: () => unknown };
  chosen: string[];
  onChange: (chosen: string[]) => void;
};

function Part({ title, result, chosen, onChange }: PartProps) {
  const [isOpen, setIsOpen] = useState(true);
  const flip = ({ id }: Named) =>
    onChange(chosen.includes(id) ? chosen.filter((item) => item !== id) : [...chosen, id]);
  return (
    <View style={styles.part}>
      <View style={styles.head}>
        <Text style={styles.title}>
          <Text style={styles.star}>*</Text>
          {title}
        </Text>
        <Text style={styles.note}>(可多选)</Text>
        <Touchable accessibilityRole="button" hitSlop={8} onPress={() => setIsOpen(!isOpen)} style={styles.fold}>
          <Text style={styles.note}>{isOpen ? '收起' : '展开'}</Text>
          <Picture name={isOpen ? 'iconTop' : 'iconBottom'} size={px2dp(24)} />
        </Touchable>
      </View>
      <View style={!isOpen && styles.folded}>
        {result.failed ? <RetryButton onRetry={result.reload} /> : null}
        <ChipGroup rows={result.data ?? []} isChosen={({ id }) => chosen.includes(id)} onClick={flip} />
      </View>
    </View>
  );
}

/**
 * A sheet for selecting the vehicle types and lengths that a source needs. It keeps the selection when it is closed and
 * opened again.
 */
export function CarTypeLengthPicker({ visible, changeVisible, getData }: CarTypeLengthPickerProps) {
  const models = useServerData(() => api.salesman.getTruckType<Named[] | null>());
  const lengths = useServerData(() => api.salesman.allCarLength<Named[] | null>({}));
  const [model, setModel] = useState<string[]>([]);
  const [length, setLength] = useState<string[]>([]);

  function confirm() {
    if (!model.length) return tip('请选择车型');
    if (!length.length) return tip('请选择车长');
    const marked = ({ data }: typeof models, ids: string[]) => (data ?? []).filter(({ id }) => ids.includes(id));
    return getData({
      carModel: marked(models, model).map((row) => ({ ...row, truckTypeId: row.id })),
      carLength: marked(lengths, length).map((row) => ({ ...row, truckLengthId: row.id })),
      carQuota: '',
    });
  }
  return (
    <BottomSheet
      visible={visible}
      onClose={() => changeVisible(false)}
      title="车型车长"
      height="100%"
      confirmButton={{ onClick: confirm }}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <Part title="车型" result={models} chosen={model} onChange={setModel} />
        <Part title="车长" result={lengths} chosen={length} onChange={setLength} />
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: px2dp(32), paddingBottom: px2dp(40) },
  part: { marginTop: px2dp(16) },
  head: { height: px2dp(88), flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  star: { color: Colors.danger4 },
  note: { marginLeft: px2dp(8), fontSize: px2dp(26), color: Colors.text3 },
  fold: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  folded: { height: px2dp(160), overflow: 'hidden' },
});
