import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/endpoint';
import { sendHostEvent, useEffectOnce, type WatermarkPhotoRecord } from '@/app/host';
import { loadOwnStoredPhotos } from '@/app/live';
import { goToByName, msg, showMessageBox, tip, useInterval } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { BottomSubmitBar, type ListHandle, QVImageViewer, QVListView } from '@/common';
import type { RequiredParams } from '@/common/lists/PagedRows';

import type { PlatformPhoto } from '../apiTypes';

import { type AlbumPhoto, idOf, isLocalPhoto, PhotoRow } from './PhotoRow';

type PhotoAlbumProps<Params> = ListSource<PlatformPhoto, Params> & {
  params?: Params;
  /**
   * Whether to also show the photos that are still waiting on the phone, and to label each photo as uploaded or not.
   */
  showsLocalPhotos?: boolean;
  /** The form that needs photos. Without it, photos can only be viewed. */
  routerFrom?: string;
  /** How many photos the form accepts. */
  imgsLength?: number;
};

/**
 * Returns the photos that are waiting on the phone. They are uploaded while the album is open, and then disappear from
 * the list.
 */
function useLocalPhotos(isEnabled: boolean, onUploaded: (ids: string[]) => unknown) {
  const [localPhotos, setLocalPhotos] = useState<WatermarkPhotoRecord[]>([]);
  async function refreshAndCountLocalPhotos() {
    // If the phone can't read its photos at the moment, keep the last known list.
    const photos = await loadOwnStoredPhotos().catch(() => localPhotos);
    const uploadedIds = localPhotos.map(idOf).filter((id) => !photos.some((photo) => idOf(photo) === id));
    if (uploadedIds.length) onUploaded(uploadedIds);
    setLocalPhotos(photos);
    return photos.length;
  }
  async function reloadAndUpload() {
    // The app sends the waiting photos whenever it gets this event.
    if (isEnabled && (await refreshAndCountLocalPhotos())) sendHostEvent('APP_NET_CONNECT');
  }
  useEffectOnce(() => {
    void reloadAndUpload();
  });
  useInterval(refreshAndCountLocalPhotos, localPhotos.length ? 3000 : null);
  return { localPhotos, reloadAndUpload };
}

/** Shows photos that were taken earlier with the watermark camera. The user can view them or pass them to a form. */
export function PhotoAlbum<Params extends object>({
  params,
  showsLocalPhotos = false,
  routerFrom,
  imgsLength,
  ...source
}: PhotoAlbumProps<Params> & RequiredParams<Params>) {
  const listRef = useRef<ListHandle<PlatformPhoto>>(null);
  /** The photos themselves, not their ids: after a reload, the list may lack photos from later pages. */
  const [selectedPhotos, setSelectedPhotos] = useState<readonly AlbumPhoto[]>([]);
  const [viewedUrl, setViewedUrl] = useState<string>();
  const { localPhotos, reloadAndUpload } = useLocalPhotos(showsLocalPhotos, (uploadedIds) => {
    // Deselect uploaded photos, because they have different ids in the platform's list.
    setSelectedPhotos((photos) => photos.filter((photo) => !uploadedIds.includes(idOf(photo))));
    listRef.current?._init();
  });

  const isSelected = (photo: AlbumPhoto) => selectedPhotos.some((other) => idOf(other) === idOf(photo));
  const createToggleHandler = (photo: AlbumPhoto) => () =>
    setSelectedPhotos(
      isSelected(photo) ? selectedPhotos.filter((other) => idOf(other) !== idOf(photo)) : [...selectedPhotos, photo],
    );

  function refresh() {
    setSelectedPhotos([]);
    return reloadAndUpload();
  }

  function submit() {
    if (imgsLength !== undefined && selectedPhotos.length > imgsLength) return tip(`您目前最多选择${imgsLength}张图片`);
    const uploadedPhotos = selectedPhotos.filter((photo): photo is PlatformPhoto => !isLocalPhoto(photo));
    if (uploadedPhotos.length < selectedPhotos.length) {
      return showMessageBox({
        title: '提示',
        text: '您选择的图片中包含本地图片，请联网上传后选择该图片',
        okText: '确定',
        okFn: reloadAndUpload,
      });
    }
    const indexById = new Map(listRef.current?.state.dataSource.map((photo, index) => [idOf(photo), index]));
    const indexOf = (photo: PlatformPhoto) => indexById.get(idOf(photo)) ?? indexById.size;
    uploadedPhotos.sort((a, b) => indexOf(a) - indexOf(b));
    msg.emit(
      'WaterCameraFile',
      uploadedPhotos.map((photo) => ({ ...photo, isChecked: true })),
    );
    goToByName(routerFrom!);
  }

  const renderPhoto = (photo: AlbumPhoto) => (
    <PhotoRow
      key={idOf(photo)}
      photo={photo}
      isSelected={routerFrom ? isSelected(photo) : undefined}
      showsUploadState={showsLocalPhotos}
      onToggle={createToggleHandler(photo)}
      onOpen={setViewedUrl}
    />
  );
  return (
    <View style={styles.page}>
      <QVListView
        ref={listRef}
        {...source}
        params={params as Params}
        extraData={selectedPhotos}
        onRefresh={refresh}
        renderHeader={() => localPhotos.map(renderPhoto)}
        renderRow={renderPhoto}
        emptyText="暂无网络历史记录"
        emptyImg="empty03"
      />
      {routerFrom ? (
        <BottomSubmitBar
          title={selectedPhotos.length ? `提交（${selectedPhotos.length}）` : '提交'}
          disabled={!selectedPhotos.length}
          onSubmit={submit}
        />
      ) : null}
      <QVImageViewer
        visible={viewedUrl !== undefined}
        imageUrls={[{ url: viewedUrl ?? '' }]}
        closeIcon
        onClose={() => setViewedUrl(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
