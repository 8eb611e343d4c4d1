import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/line';
import { sendHostEvent, useEffectOnce, type WaterPhotoRecord } from '@/app/host';
import { loadStoredPhotos } from '@/app/live';
import { goToByName, messageBox, msg, tip, useInterval } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { BottomSubmitBar, type ListHandle, QVImageViewer, QVListView } from '@/common';

import { type AlbumPhoto, idOf, isKept, PhotoRow, type StoredPhoto } from './PhotoRow';

type PhotoAlbumProps = ListSource & {
  params?: object;
  /**
   * Whether to also show the photos that are still waiting on the phone, and to label each photo as uploaded or not.
   */
  withKept?: boolean;
  /** The form that needs photos. Without it, photos can only be viewed. */
  routerFrom?: string;
  /** How many photos the form accepts. */
  imgsLength?: number;
};

/**
 * Returns the photos that are waiting on the phone. They are uploaded while the album is open, and then disappear from
 * the list.
 */
function useKept(isWanted: boolean, onSent: (ids: string[]) => unknown) {
  const [kept, setKept] = useState<WaterPhotoRecord[]>([]);
  async function look() {
    // If the phone can't read its photos at the moment, keep the last known list.
    const photos = await loadStoredPhotos().catch(() => kept);
    const sent = kept.map(idOf).filter((id) => !photos.some((photo) => idOf(photo) === id));
    if (sent.length) onSent(sent);
    setKept(photos);
    return photos.length;
  }
  async function reload() {
    // The app sends the waiting photos whenever it gets this event.
    if (isWanted && (await look())) sendHostEvent('APP_NET_CONNECT');
  }
  useEffectOnce(() => {
    void reload();
  });
  useInterval(look, kept.length ? 3000 : null);
  return { kept, reload };
}

/** Shows photos that were taken earlier with the watermark camera. The user can view them or pass them to a form. */
export function PhotoAlbum({ params, withKept = false, routerFrom, imgsLength, ...source }: PhotoAlbumProps) {
  const list = useRef<ListHandle<StoredPhoto>>(null);
  /** The photos themselves, not their ids: after a reload, the list may lack photos from later pages. */
  const [chosen, setChosen] = useState<readonly AlbumPhoto[]>([]);
  const [shown, setShown] = useState<string>();
  const { kept, reload } = useKept(withKept, (sent) => {
    // Deselect uploaded photos, because they have different ids in the platform's list.
    setChosen((photos) => photos.filter((photo) => !sent.includes(idOf(photo))));
    list.current?._init();
  });

  const isChosen = (photo: AlbumPhoto) => chosen.some((albumPhoto) => idOf(albumPhoto) === idOf(photo));
  const toggle = (photo: AlbumPhoto) => () =>
    setChosen(isChosen(photo) ? chosen.filter((albumPhoto) => idOf(albumPhoto) !== idOf(photo)) : [...chosen, photo]);

  function refresh() {
    setChosen([]);
    return reload();
  }

  function submit() {
    if (imgsLength !== undefined && chosen.length > imgsLength) return tip(`您目前最多选择${imgsLength}张图片`);
    const stored = chosen.filter((photo): photo is StoredPhoto => !isKept(photo));
    if (stored.length < chosen.length) {
      return messageBox({
        title: '提示',
        text: '您选择的图片中包含本地图片，请联网上传后选择该图片',
        okText: '确定',
        okFn: reload,
      });
    }
    const places = new Map(list.current?.state.dataSource.map((photo, place) => [idOf(photo), place]));
    const placeOf = (photo: StoredPhoto) => places.get(idOf(photo)) ?? places.size;
    stored.sort((a, b) => placeOf(a) - placeOf(b));
    msg.emit(
      'WaterCameraFile',
      stored.map((photo) => ({ ...photo, isChecked: true })),
    );
    goToByName(routerFrom!);
  }

  const row = (photo: AlbumPhoto) => (
    <PhotoRow
      key={idOf(photo)}
      photo={photo}
      isMarked={routerFrom ? isChosen(photo) : undefined}
      showsState={withKept}
      onToggle={toggle(photo)}
      onOpen={setShown}
    />
  );
  return (
    <View style={styles.page}>
      <QVListView<StoredPhoto>
        ref={list}
        {...source}
        params={params}
        extraData={chosen}
        onRefresh={refresh}
        renderHeader={() => kept.map(row)}
        renderRow={row}
        emptyText="暂无网络历史记录"
        emptyImg="empty03"
      />
      {routerFrom ? (
        <BottomSubmitBar
          title={chosen.length ? `提交（${chosen.length}）` : '提交'}
          disabled={!chosen.length}
          onSubmit={submit}
        />
      ) : null}
      <QVImageViewer
        visible={shown !== undefined}
        imageUrls={[{ url: shown ?? '' }]}
        closeIcon
        onClose={() => setShown(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
