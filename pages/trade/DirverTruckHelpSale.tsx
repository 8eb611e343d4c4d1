import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import { goTo, messageBox, msg, tip } from '@/app/navigation';
import { Colors, px2dp, screenWidth } from '@/app/theme';
import { _ } from '@/app/utils';
import { BackImageOn, FormInput, FormSelect, OptionSheet, Text, Touchable, useServerData } from '@/common';
import { CertiImageItem, useCertificatePhotos } from '@/common/certificates';
import { BottomSubmitBar } from '@/common/freight';
import { tellRefusal } from '@/common/oil';
import { Picture } from '@/images';

import { type DictEntry, seller } from './consignments';
import { CarBrand } from './parts/CarBrand';
import { SaleProcess } from './parts/SaleProcess';
import { type BrandNode, consignmentOf, nameOf, noBrand, type SalePhoto } from './saleForm';

const photoRows = [
  ['headPicture', '车头照', 'paperTruckHead'],
  ['bodyPicture', '车身照', 'paperTruckBody'],
  ['mileagePicture', '里程照', 'paperMileage'],
] as const;
const exampleOf = (key: SalePhoto) => photoRows.find(([name]) => name === key)![2];
const failed = '上传失败，请重试';

const startAgain = () => msg.emit('router: refreshRoute', { routeName: 'DirverTruckHelpSale' });
const showMine = () => goTo('DirverTruckSaleList', { fromType: seller });

/** A driver offers his truck: companies that buy trucks value it and call him. */
export function DirverTruckHelpSale() {
  const { top } = useSafeAreaInsets();
  const types = useServerData(() => api.consignment.getDictByClassName<DictEntry[] | null>('CarTypeEnum'));
  const brands = useServerData(() => api.consignment.brandModelTree<BrandNode[] | null>({}));
  const [form, setForm] = useState({ brand: noBrand, licensingTime: '', mileage: '' });
  const [type, setType] = useState<DictEntry>();
  const [sheet, setSheet] = useState<'type' | 'brand'>();
  const { photos, selectImg, picker } = useCertificatePhotos<SalePhoto>({
    directory: 'upload?dirName=driverCer',
    wayOf: (key) => ({ cameraType: 'default', exempleImg: exampleOf(key) }),
    failure: { refused: failed, lost: failed },
  });
  const change = (fields: Partial<typeof form>) => setForm((now) => ({ ...now, ...fields }));

  /** What did not arrive at the opening is asked for again. */
  async function open(name: 'type' | 'brand') {
    const source = name === 'type' ? types : brands;
    if (!source.data) await source.run();
    setSheet(name);
  }
  async function pickDay() {
    const day = await DataModule.selectDate({
      format: 'yyyy-MM-dd',
      title: '上牌时间',
      defaultTime: form.licensingTime || undefined,
      maxTime: dayjs().format('YYYY-MM-DD'),
    });
    if (day) change({ licensingTime: day });
  }
  async function submit() {
    const truck = consignmentOf({ ...form, carType: type?.code, photos });
    if (typeof truck === 'string') return tip(truck);
    const reply = await api.consignment.putConsignment(truck);
    if (!reply.success) return tellRefusal(reply, showMine, tip, '卖车信息可能已经提交');
    messageBox({
      title: '提交成功',
      text: '您已提交成功，请耐心等待收车公司联系您',
      isClickBg: false,
      okText: '查看我卖的车',
      okFn() {
        startAgain();
        showMine();
      },
      cancelText: '继续提交',
      cancelFn: startAgain,
    });
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll}>
        <Picture name="truckSaleBg" width={screenWidth} height={px2dp(654)} />
        <View style={styles.content}>
          <View style={styles.head}>
            <Text style={styles.heading}>在线估价，放心卖车</Text>
            <Touchable accessibilityRole="button" hitSlop={12} onPress={showMine} style={styles.mine}>
              <Text style={styles.mineText}>我卖的车</Text>
              <Picture name="iconRightWhite" size={px2dp(24)} />
            </Touchable>
          </View>
          <SaleProcess />
          <View style={styles.card}>
            <Text style={styles.title}>车辆信息</Text>
            <FormSelect label="车辆类型" selected={{ value: type?.name }} onPress={() => open('type')} />
            <FormSelect
              label="品牌车型"
              selected={{ value: form.brand.map(nameOf).filter(Boolean).join(' ') }}
              onPress={() => open('brand')}
            />
            <FormSelect label="上牌时间" required selected={{ value: form.licensingTime }} onPress={pickDay} />
            <FormInput
              label="行驶里程"
              value={form.mileage}
              placeholder="请输入里程"
              keyboardType="decimal-pad"
              onChange={(text) => change({ mileage: _.clearNoNum(text) })}
              iconVisible
              renderRight={() => <Text style={styles.unit}>万公里</Text>}
            />
          </View>
          <View style={styles.card}>
            <Text style={styles.title}>车辆照片</Text>
            <View style={styles.photos}>
              {photoRows.map(([key, title, exempleImg]) => (
                <CertiImageItem
                  key={key}
                  title={title}
                  isTitled
                  type={photos[key]}
                  addType="edit"
                  exempleImg={exempleImg}
                  selectImg={() => selectImg(key)}
                  style={styles.photo}
                />
              ))}
            </View>
          </View>
        </View>
      </ScrollView>
      <BackImageOn icon="white" style={[styles.back, { top }]} />
      <BottomSubmitBar title="提交估价" onSubmit={submit} />
      <OptionSheet
        visible={sheet === 'type' && !!types.data}
        title="车辆类型"
        options={types.data ?? []}
        textOf={({ name }) => name}
        keyOf={({ code }) => code}
        selected={type?.code}
        onSelect={setType}
        onClose={() => setSheet(undefined)}
      />
      <CarBrand
        brandModelVisible={sheet === 'brand'}
        setBrandModelVisible={(isShown) => setSheet(isShown ? 'brand' : undefined)}
        brandModelTree={brands.data ?? []}
        onReload={brands.run}
        setCarBrandOptions={(brand) => change({ brand })}
      />
      {picker}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  scroll: { flex: 1 },
  back: { position: 'absolute', left: 0 },
  content: { gap: px2dp(24), marginTop: -px2dp(300), paddingHorizontal: px2dp(24), paddingBottom: px2dp(40) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: Colors.text1 },
  mine: { flexDirection: 'row', alignItems: 'center', gap: px2dp(4) },
  mineText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text1 },
  card: {
    paddingVertical: px2dp(28),
    paddingHorizontal: px2dp(32),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  title: {
    marginBottom: px2dp(12),
    fontSize: px2dp(32),
    lineHeight: px2dp(44),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  unit: { marginLeft: px2dp(12), fontSize: px2dp(28), color: Colors.text4 },
  photos: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: px2dp(24),
    marginTop: px2dp(12),
  },
  photo: { width: px2dp(202), height: px2dp(150) },
});
