/*
 * Turns one application into two tabs of grouped content. `documentGroupsOf` picks document groups
 * from the codes in `baseQuotation`, and `coverageGroupsOf` picks the non-empty coverage lists of
 * `insuranceDetails`. Both return plain objects with a title, and the component maps them to views
 * that share the same group style. The selected tab is the only state; everything else is derived
 * again on each render, so new props appear without any synchronisation.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { FileUploader } from '@/business/insurance';
import { HeadTabs, LabelRows, SectionCard, Text } from '@/common';

import type { BaseQuotation, Coverage, CoverageItem } from '../quotation';

/**
 * `caption` doubles as the React key of a photo, so it has to be unique within its group. A photo
 * without a file id stays in the list and is rendered with an empty `localId`.
 */
type DocumentGroup = { title: string; photos: [caption: string, fileId?: string][] };

/** Returns the documents of an application, which depend on the type of vehicle and owner. */
function documentGroupsOf(record: BaseQuotation): DocumentGroup[] {
  // A missing code becomes NaN, which equals neither 1 nor 2, so such an application counts as
  // neither plated nor new.
  const hasPlate = Number(record.oldOrNew?.code) === 1;
  const isNew = Number(record.oldOrNew?.code) === 2;
  // Code 1 gives the two sides of the vehicle licence and code 2 the certificate and the invoice.
  // With another code the group keeps the certificate title but has no photos.
  const vehicleDocumentGroup: DocumentGroup = hasPlate
    ? {
        title: '车辆行驶证',
        photos: [
          ['行驶证正页', record.vehicleFrontFile],
          ['行驶证副页', record.vehicleOtherFile],
        ],
      }
    : {
        title: '车辆合格证和发票',
        photos: isNew
          ? [
              ['合格证', record.carCertificateFile],
              ['购车发票', record.vehicleInvoiceFileId],
            ]
          : [],
      };
  // `ownerCertFrontFile` has two meanings: the business licence for owner type 2, and the portrait
  // side of the identity card otherwise. A missing owner type also takes the second branch.
  const ownerPhotos: DocumentGroup['photos'] =
    Number(record.ownerType?.code) === 2
      ? [['营业执照', record.ownerCertFrontFile]]
      : [
          ['人像面', record.ownerCertFrontFile],
          ['国徽页', record.ownerCertOtherFile],
        ];
  return [vehicleDocumentGroup, { title: '所有人信息', photos: ownerPhotos }];
}

/**
 * The type guard both drops lists that are missing or empty and tells TypeScript that `items` is
 * set, which the `items.map` in the component relies on.
 */
const coverageGroupsOf = (coverage: Coverage) =>
  [
    { title: '商业险', items: coverage.businessSelecteds },
    { title: '交强险', items: coverage.forceSelecteds },
    { title: '附加险', items: coverage.appendSelecteds },
  ].filter((group): group is { title: string; items: CoverageItem[] } => Boolean(group.items?.length));

/**
 * `type` is the value that `tab` is compared with, so the initial state and the `tab === 1` check
 * must change together with these numbers.
 */
const tabs = [
  { tab: '证件信息', type: 1 },
  { tab: '险种信息', type: 2 },
];

type CertCoverPanelsProps = { baseQuotation: BaseQuotation; insuranceDetails: Coverage };

/** Shows the applicant's documents and the requested coverage in two tabs. */
export function CertCoverPanels({ baseQuotation, insuranceDetails }: CertCoverPanelsProps) {
  const [tab, setTab] = useState(1);
  return (
    <SectionCard>
      <HeadTabs tabSources={tabs} status={tab} changeStatus={setTab} />
      {tab === 1
        ? documentGroupsOf(baseQuotation).map(({ title, photos }) => (
            <View key={title} style={styles.group}>
              <Text style={styles.title}>{title}</Text>
              <View style={styles.photos}>
                {photos.map(([caption, localId]) => (
                  <View key={caption} style={styles.photo}>
                    <FileUploader label={caption} sourceFile={{ localId: localId ?? '' }} />
                    <Text style={styles.caption}>{caption}</Text>
                  </View>
                ))}
              </View>
            </View>
          ))
        : coverageGroupsOf(insuranceDetails).map(({ title, items }) => (
            <View key={title} style={styles.group}>
              <Text style={styles.title}>{title}</Text>
              <LabelRows
                rows={items.map(({ insuranceName = '', sumInsured }) => [insuranceName, `${sumInsured ?? 0}元`])}
              />
            </View>
          ))}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  group: {
    marginTop: px2dp(8),
    paddingVertical: px2dp(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  photos: { flexDirection: 'row', gap: px2dp(32), marginTop: px2dp(20) },
  photo: { alignItems: 'center', gap: px2dp(12) },
  caption: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
