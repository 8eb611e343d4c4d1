/*
 * Combines two sources. The policy handed over by the previous page supplies the id, the status in
 * the header and the decision whether to offer a renewal; the record loaded with that id supplies
 * the vehicle, the photos and the PDF documents. Photos open in a viewer on this page, whereas a
 * PDF document opens on a page of its own.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { PdfView } from '@/app/host/views';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { DocumentPhoto } from '@/business/certificates';
import {
  BottomSubmitBar,
  DetailHeader,
  fileUrlOf,
  LabelRows,
  Loaded,
  QVHeader,
  QVImageViewer,
  Text,
  toFileIds,
  Touchable,
  useServerData,
} from '@/common';
import { Picture } from '@/images';

import { isFarFromExpiry, openRenewalForm, policyStateOf } from './insurance';

/**
 * Any other code gets '整车' where the name is looked up. A missing `carType` becomes 0, which has
 * no entry here either, so it also ends up as '整车'.
 */
const vehicleKindNames: Record<number, string | undefined> = { 1: '牵引车', 2: '挂车' };

/** Shows an insurance policy: its status, the insured vehicle and its documents. */
export function CarManagerInsuranceDetail({ route }: ScreenProps<'CarManagerInsuranceDetail'>) {
  // The route parameters carry the policy in a field that is itself called `params`.
  const policy = route.params.params;
  const { id } = policy;
  const result = useServerData(api.supply.getInsuranceDetailById, { id });
  // This can still be undefined, because the tiles are built before `Loaded` decides what to show.
  // Hence the `data?.` below.
  const { data } = result;
  const [isViewerOpen, setIsViewerOpen] = useState(false);
  const { icon, text } = policyStateOf(policy);
  const photoIds = toFileIds(data?.frontPhoneId);
  const pdfIds = toFileIds(data?.frontPdfId);
  // `CarManagerShowPdf` hands its `pdfUrl` straight to the PDF view, so the file id has to be
  // turned into a URL here.
  const openPdf = (fileId: string) =>
    goTo('CarManagerShowPdf', { queryParams: { pdfUrl: fileUrlOf(fileId), title: '保险详情' } });

  // Up to three tiles are aligned to the right, like a short value; two photos and two PDF
  // documents make four, which start from the left. The thumbnails request an image resized to a
  // width of 100. That option is added with `&`, so it relies on `fileUrlOf` returning a URL that
  // already has a query. `pointerEvents="none"` keeps the PDF view from taking the taps that are
  // meant for the tile around it.
  const documentTiles = (
    <View style={[styles.documents, photoIds.length + pdfIds.length > 3 && styles.manyDocuments]}>
      {photoIds.map((fileId, index) => (
        <Touchable
          key={fileId}
          accessibilityRole="imagebutton"
          accessibilityLabel={`保单图片${index + 1}`}
          onPress={() => setIsViewerOpen(true)}
          style={styles.document}
        >
          <DocumentPhoto uri={`${fileUrlOf(fileId)}&x-oss-process=image/resize,w_100`} />
        </Touchable>
      ))}
      {pdfIds.map((fileId, index) => (
        <Touchable
          key={fileId}
          accessibilityRole="button"
          accessibilityLabel={`保单文件${index + 1}`}
          onPress={() => openPdf(fileId)}
          style={styles.document}
        >
          <View pointerEvents="none" style={styles.pdf}>
            {/* Each preview is a complete PDF viewer, and cheap phones have memory for only one. */}
            {index === 0 ? (
              <PdfView url={fileUrlOf(fileId)} style={styles.pdf} />
            ) : (
              <Picture name="iconPdfGray" size={px2dp(64)} />
            )}
          </View>
          <Text style={styles.tag}>PDF</Text>
        </Touchable>
      ))}
    </View>
  );

  // Whether the renewal button appears depends on `policy`, but the form is filled from the loaded
  // `detail`, so the button has to stay inside `Loaded`.
  return (
    <View style={styles.page}>
      <QVHeader title="保险详情" />
      <Loaded result={result}>
        {(detail) => (
          <>
            <ScrollView>
              <DetailHeader icon={icon} state={text} stateStyle={styles.state} />
              <LabelRows
                placeholder=""
                style={styles.panel}
                valueStyle={styles.value}
                rows={[
                  ['车架号：', detail.vehicleNo],
                  ['车牌号：', detail.carNo],
                  ['车辆类型：', vehicleKindNames[detail.carType ?? 0] ?? '整车'],
                  ['保单信息：', documentTiles],
                ]}
              />
            </ScrollView>
            {isFarFromExpiry(policy) ? null : (
              <BottomSubmitBar title="申请保险" onSubmit={() => openRenewalForm(detail)} />
            )}
          </>
        )}
      </Loaded>
      <QVImageViewer
        visible={isViewerOpen}
        imageUrls={photoIds.map((fileId) => ({ url: fileUrlOf(fileId) }))}
        closeIcon
        onClose={() => setIsViewerOpen(false)}
      />
    </View>
  );
}

/**
 * Shared by the tile and the PDF preview in it, so that the preview fills the tile exactly.
 */
const tileSize = px2dp(130);
/**
 * `manyDocuments` works only because it comes after `documents` in the style array, where the
 * later `justifyContent` wins.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F6F6F8' },
  state: { fontSize: px2dp(34), fontWeight: 'bold', color: Colors.text6 },
  panel: {
    marginHorizontal: px2dp(24),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  value: { color: Colors.text6 },
  documents: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: px2dp(12) },
  manyDocuments: { justifyContent: 'flex-start' },
  document: {
    width: tileSize,
    height: tileSize,
    overflow: 'hidden',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  pdf: { width: tileSize, height: tileSize, alignItems: 'center', justifyContent: 'center' },
  tag: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    paddingHorizontal: px2dp(10),
    backgroundColor: 'rgba(0,0,0,0.5)',
    fontSize: px2dp(20),
    lineHeight: px2dp(30),
    color: Colors.text1,
  },
});
