import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { FormSelect, TextInput } from '@/common';
import { GradientFoldTitle } from '@/common/forms/FoldTitle';

import type { Named } from '../sourceForm';
import type { ReleaseForm } from '../useReleaseForm';

import { fieldStyles } from './fieldStyles';
import { SelectCustomerModal } from './SelectCustomerModal';
import { SelectRoadLineModal } from './SelectRoadLineModal';

/** The company's route lines whose name holds a text; only those of the newest text. */
function useRoadLines() {
  const [roadLineList, setLines] = useState<Named[]>([]);
  const newest = useRef('');
  async function listRoadLineByEntId(roadName: string) {
    newest.current = roadName;
    const reply = await api.salesman.pageRoad<{ list?: Named[] } | null>({ roadName, pageNo: 1, pageSize: 100 });
    if (newest.current !== roadName) return;
    if (reply.success) setLines(reply.data?.list ?? []);
    else tip(reply.msg);
  }
  useEffect(() => {
    void listRoadLineByEntId('');
  }, []);
  return { roadLineList, listRoadLineByEntId };
}

/** What a source may have besides: whose goods they are, the route line, a remark. */
export function MoreSection({ form, change }: ReleaseForm) {
  const [isOpen, setIsOpen] = useState(false);
  const [sheet, setSheet] = useState<'customer' | 'road'>();
  const lines = useRoadLines();
  const take = (key: 'selectCustomerMap' | 'selectRoadLineMap', row: Named) => change({ [key]: row });
  return (
    <View>
      <GradientFoldTitle title="更多信息" isExpand={isOpen} onClick={() => setIsOpen(!isOpen)} />
      {isOpen ? (
        <>
          <FormSelect
            label="客户名称"
            selected={{ value: form.selectCustomerMap?.name }}
            onPress={() => setSheet('customer')}
            style={fieldStyles.row}
          />
          <FormSelect
            label="运输路线"
            selected={{ value: form.selectRoadLineMap?.name }}
            onPress={() => setSheet('road')}
            style={fieldStyles.row}
          />
          <TextInput
            value={form.remark}
            onChangeText={(remark) => change({ remark })}
            multiline
            maxLength={200}
            placeholder="备注：装卸要求、注意事项等"
            placeholderTextColor={Colors.text2}
            style={styles.remark}
          />
        </>
      ) : null}
      <SelectCustomerModal
        selectCustomerVisible={sheet === 'customer'}
        chagneSelectVisible={() => setSheet(undefined)}
        onChange={take}
      />
      <SelectRoadLineModal
        selectVisible={sheet === 'road'}
        chagneSelectVisible={() => setSheet(undefined)}
        onChange={take}
        {...lines}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  remark: {
    height: px2dp(180),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(24),
    backgroundColor: Colors.fill1,
    fontSize: px2dp(30),
    lineHeight: px2dp(42),
    color: Colors.text6,
    textAlignVertical: 'top',
  },
});
