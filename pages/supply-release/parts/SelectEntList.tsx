import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { answered } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { ApiStateView, BottomSheet, noop, QVSearchBar, Text, Touchable, useServerData } from '@/common';

export type EnterpriseEntry = { enterpriseId: string; entName: string };

type ContentProps = { entList?: readonly EnterpriseEntry[]; onClickItem?: (entry: EnterpriseEntry) => unknown };

function Content({ entList = [], onClickItem = noop, onClose }: ContentProps & { onClose: () => unknown }) {
  const [text, setText] = useState('');
  const isGiven = entList.length > 0;
  const own = useServerData(async () =>
    isGiven ? answered([]) : api.logisticsInsuranceApi.allEnterprise<EnterpriseEntry[] | null>({ type: 1 }),
  );
  const all = own.data?.length ? own.data : entList;
  const found = all.filter(({ entName }) => entName.includes(text));
  return (
    <>
      <QVSearchBar placeholder="输入企业名称" onChange={setText} />
      <ApiStateView
        apiState={own.loading ? 'loading' : own.failed ? 'failure' : 'success'}
        isEmpty={!found.length}
        errorMessage={own.fault}
        failure={{ onPress: own.run }}
      >
        <ScrollView keyboardShouldPersistTaps="handled">
          {found.map((entry) => (
            <Touchable
              key={entry.enterpriseId}
              accessibilityRole="button"
              onPress={() => {
                onClickItem(entry);
                onClose();
              }}
              style={styles.row}
            >
              <Text style={styles.name}>{entry.entName}</Text>
            </Touchable>
          ))}
        </ScrollView>
      </ApiStateView>
    </>
  );
}

type SelectEntListProps = ContentProps & { visible?: boolean; changeVisible?: () => unknown };

/** Which company carries; without a list it loads one itself. */
export const SelectEntList = ({ visible = false, changeVisible = noop, ...content }: SelectEntListProps) => (
  <BottomSheet visible={visible} onClose={() => changeVisible()} title="选择企业" height={px2dp(1100)}>
    <Content {...content} onClose={changeVisible} />
  </BottomSheet>
);

const styles = StyleSheet.create({
  row: {
    minHeight: px2dp(100),
    justifyContent: 'center',
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  name: { paddingVertical: px2dp(16), fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
});
