import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { goBack, sendEvent } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { isRoleType, roleTypes } from '@/app/stores';
import { Colors } from '@/app/theme';
import { Loading, QVEmpty, QVSearchBar } from '@/common';
import { type Enterprise, EnterpriseRow } from '@/common/enterprise/EnterpriseRow';

import { useSearch } from './parts/useSearch';

function choose(enterprise: Enterprise) {
  sendEvent('custEnt', enterprise);
  goBack();
}

/** The enterprises in which the user may act in the chosen role. */
export function CompanyList() {
  const [enterprises, setEnterprises] = useState<Enterprise[]>([]);
  const { search, searched } = useSearch(500, async (entName) => {
    const role = String(await AsyncStorage.getItem<string>(cache.ROLE));
    const reply = isRoleType(role) ? await roleTypes[role].enterprises?.(entName) : undefined;
    return () => reply?.success && setEnterprises((reply.data ?? []) as Enterprise[]);
  });

  return (
    <View style={styles.page}>
      <QVSearchBar placeholder="输入企业名称搜索" onChange={search} />
      {searched ? (
        <FlatList
          data={enterprises}
          keyExtractor={({ enterpriseId }) => enterpriseId}
          renderItem={({ item }) => <EnterpriseRow enterprise={item} onPress={() => choose(item)} />}
          ListEmptyComponent={<QVEmpty emptyImg="empty01" desc="暂无可选择的公司" boxStyle={styles.empty} />}
        />
      ) : (
        <Loading />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  empty: { marginTop: 96 },
});
