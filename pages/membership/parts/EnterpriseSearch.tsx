/*
 * Combines a search bar with a paged list of companies. Typing changes `text`, its debounced value
 * goes to `loadByName` through `useServerData`, and `Loaded` hands the companies that arrive to
 * the list. A tap on a row passes that company to `onSelect`, and what happens next is up to the
 * parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ServerReply } from '@/app/request';
import type { Enterprise } from '@/app/stores';
import { Colors } from '@/app/theme';
import { EnterpriseRow } from '@/business/enterprise/EnterpriseRow';
import { Loaded, QVEmpty, QVSearchBar, useDebouncedValue, useServerData } from '@/common';
import { PagedList } from '@/common/lists/PagedList';
import type { PictureSource } from '@/images';

type EnterpriseSearchProps = {
  /** Requests the companies whose names contain the text. */
  loadByName: (entName: string) => Promise<ServerReply<Enterprise[]>>;
  /** Shown for companies without a logo. */
  icon?: PictureSource;
  /**
   * Shown in place of the rows when the loaded list has none.
   */
  emptyText: string;
  /**
   * May return anything, such as a promise. Nothing here waits for it.
   */
  onSelect: (enterprise: Enterprise) => unknown;
};

/** Lets the user choose one of their companies. At first, it lists all of them. */
export function EnterpriseSearch({ loadByName, icon, emptyText, onSelect }: EnterpriseSearchProps) {
  const [text, setText] = useState('');
  // The 500 ms delay keeps a quickly typed name from causing a request for every character.
  const result = useServerData(loadByName, useDebouncedValue(text, 500));
  return (
    <View style={styles.page}>
      <QVSearchBar placeholder="输入企业名称搜索" onChange={setText} />
      <Loaded result={result}>
        {(enterprises) => (
          <PagedList
            rows={enterprises}
            keyOf={({ enterpriseId }) => enterpriseId}
            renderRow={(enterprise) => (
              <EnterpriseRow enterprise={enterprise} icon={icon} onPress={() => onSelect(enterprise)} />
            )}
            empty={<QVEmpty emptyImg="empty01" desc={emptyText} boxStyle={styles.empty} />}
          />
        )}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  empty: { marginTop: 96 },
});
