/*
 * Combines a searchable list of drivers with a dialog for adding one. Both work on the one
 * `search` object from `useDrivers`: the list displays it, and the dialog resets its text after an
 * addition. Whether the owner has any known drivers decides where the add button appears and how
 * an empty list is explained.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button, HeaderButton, QVHeader } from '@/common';

import { AddDriverModal } from './parts/AddDriverModal';
import { DriverList } from './parts/DriverList';
import { openDriver } from './people';
import { useDrivers } from './useDrivers';

/** Lists the drivers employed by a vehicle owner. */
export function MyDrive() {
  const [isAddingDriver, setIsAddingDriver] = useState(false);
  const search = useDrivers();
  const openAddDriverModal = () => setIsAddingDriver(true);

  const renderHeaderButton = () => <HeaderButton text="+ 添加司机" color="#BA914A" onClick={openAddDriverModal} />;
  const renderAddButton = () => (
    <Button.Submit
      text="+ 添加司机"
      onClick={openAddDriverModal}
      boxStyle={styles.button}
      btnTextStyle={styles.buttonText}
    />
  );
  // The header loses its button only if no drivers are known and nothing has failed; the empty
  // list then offers the large button instead. After a failure the header button stays, since the
  // owner may well have drivers. An empty result with known drivers means that the search matched
  // nobody, hence the other text.
  return (
    <View style={styles.page}>
      <QVHeader
        title="我的司机"
        renderRight={search.ownerHasNoKnownDrivers && !search.result.failureReason ? undefined : renderHeaderButton}
      />
      <DriverList
        search={search}
        onSelect={({ driverId }) => openDriver(driverId)}
        emptyImg="empty05"
        emptyText={search.ownerHasNoKnownDrivers ? '您暂时还没有司机噢~' : '暂未搜索到相关司机'}
        renderEmptyFooter={search.ownerHasNoKnownDrivers ? renderAddButton : undefined}
      />
      {/* Clear the search, because only the full list is certain to include the new driver. */}
      <AddDriverModal
        isShow={isAddingDriver}
        onClose={() => setIsAddingDriver(false)}
        onAdded={() => search.text && search.changeText('')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  button: { width: px2dp(640), height: px2dp(96), marginTop: px2dp(80), borderRadius: px2dp(12) },
  buttonText: { fontSize: px2dp(36) },
});
