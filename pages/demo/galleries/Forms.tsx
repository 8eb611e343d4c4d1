/*
 * Demo page that shows input fields, choices, an upload, images and detail rows with fixed sample
 * content. The plate number, the attached files and one checked flag are held in state and passed
 * back to their controls. The remaining samples get constant props, for instance to show a
 * placeholder, a disabled field or an empty remark.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import {
  type AttachedFile,
  Check,
  DashLine,
  DetailHeader,
  FormInput,
  FormSelect,
  LabelRows,
  QVImage,
  QVRadio,
  SendMsgCode,
  Upload,
} from '@/common';

import { Case } from '../parts/Case';

/**
 * The data isn't a picture, so loading fails without any network access. That shows the failure
 * display twice, once with the default text and once with a custom one.
 */
const brokenImage = { uri: 'data:image/png;base64,none' };

/** Form fields, file upload, images and the rows of a details page. */
export default function Forms() {
  // The field is controlled: typed text reaches the screen by way of `setPlate`.
  const [plate, setPlate] = useState('云A12345');
  // `Upload` hands over the new list, which replaces this one and is passed back in.
  const [files, setFiles] = useState<AttachedFile[]>([]);
  // The check box and the radio button share this flag with opposite meanings, so exactly one of
  // them is on. The check box reports its new value, whereas the radio handler inverts the flag
  // itself.
  const [isChecked, setIsChecked] = useState(true);
  return (
    <ScrollView contentContainerStyle={{ paddingVertical: 12 }}>
      <Case fullWidth title="FormInput、FormSelect">
        <FormInput label="车牌号" required value={plate} onChange={setPlate} iconVisible />
        <FormInput label="货量" placeholder="请输入货量" keyboardType="decimal-pad" unit="吨" />
        <FormInput label="所属企业" disabled value="顺达物流有限公司昆明分公司西山区第一营业部" />
        <FormSelect label="车型" required onPress={() => {}} />
        <FormSelect label="车长" selected={{ value: '13米' }} onPress={() => {}} />
      </Case>
      <Case title="Check、QVRadio、SendMsgCode" row>
        <Check checked={isChecked} onCheck={setIsChecked} />
        <Check disable />
        <Check disable checked />
        <QVRadio checked={!isChecked} onCheck={() => setIsChecked(!isChecked)} />
        <SendMsgCode id="demo" />
      </Case>
      <Case title="Upload">
        <View style={styles.card}>
          <Upload fileList={files} onChange={setFiles} title="行驶证" limit={3} />
        </View>
      </Case>
      <Case title="QVImage：图片、失败" row>
        <QVImage source={brokenImage} width={100} height={80} />
        <QVImage source={brokenImage} width={100} height={80} emptyDesc="图片已失效" />
      </Case>
      <Case title="DashLine">
        <DashLine />
      </Case>
      <Case title="DetailHead、LabelRows">
        <View style={styles.card}>
          <DetailHeader icon="iconBigSuccessGreen" state="已完成" amount="¥12,800.00" caption="运费" />
          <LabelRows
            rows={[
              ['运单号', 'YD20261223000118'],
              ['装货地', '昆明市官渡区大板桥街道物流园二期五号库'],
              ['备注', ''],
            ]}
          />
        </View>
      </Case>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ card: { padding: 12, borderRadius: 8, backgroundColor: '#fff' } });
