import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { store } from '@/app/stores';
import { Colors } from '@/app/theme';
import { Loading, QVEmpty, QVSearchBar } from '@/common';
import { type Enterprise, EnterpriseRow } from '@/common/enterprise/EnterpriseRow';
import { iconAssets } from '@/images';

import { useSearch } from './parts/useSearch';

/** The user's enterprises; the chosen one becomes that of the session. */
export function EnterpriseSwitchList() {
  const [enterprises, setEnterprises] = useState<Enterprise[]>([]);
  const { search, searched } = useSearch(500, async (entName) => {
    const reply = await api.user.userLogined<Enterprise[]>({ entName });
    return () => reply.success && setEnterprises(reply.data ?? []);
  });

  return (
    <View style={styles.page}>
      <QVSearchBar placeholder="输入企业名称搜索" onChange={search} />
      {searched ? (
        <FlatList
          data={enterprises}
          keyExtractor={({ enterpriseId }) => enterpriseId}
          renderItem={({ item }) => (
            <EnterpriseRow
              enterprise={item}
              icon={iconAssets.iconCompanyYellow}
              onPress={() => store.userStore.switchEnterprise(item)}
            />
          )}
          ListEmptyComponent={<QVEmpty emptyImg="empty01" desc="您暂时还没有企业可以选择~" boxStyle={styles.empty} />}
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
