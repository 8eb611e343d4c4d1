import { StyleSheet } from 'react-native';

import { showMessageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors } from '@/app/theme';
import { Text } from '@/common';

type RequestFunction = () => Promise<ServerReply>;

/** The question in a confirmation dialog. Every second part is a plate or a name, which is highlighted. */
export const renderQuestion = (...parts: string[]) => (
  <Text style={styles.text}>
    {parts.map((part, index) =>
      index % 2 ? (
        <Text key={index} style={styles.highlightedText}>
          {part}
        </Text>
      ) : (
        part
      ),
    )}
  </Text>
);

/** Asks the manager for confirmation, and then stops a vehicle or a driver from working for the company. */
export function confirmTakeOutOfService(name: string, sendRequest: RequestFunction) {
  async function handleConfirm() {
    const reply = await sendRequest();
    if (!reply.success) tip(reply.msg);
  }
  showMessageBox({
    title: '解除运营确认',
    text: renderQuestion('确定要解除企业对', name, '的运营'),
    okText: '确定',
    cancelText: '取消',
    okFn: handleConfirm,
  });
}

type ReturnToServiceOptions = { subject?: string; check: RequestFunction; restore: RequestFunction };

/** Lets a vehicle or a driver work for the company again. The platform first checks whether this is possible. */
export async function confirmReturnToService(
  name: string,
  { subject = '车辆', check, restore }: ReturnToServiceOptions,
) {
  const title = '恢复运营确认';
  const checkReply = await check();
  if (!checkReply.success) return showMessageBox({ title, text: checkReply.msg, okText: '确定' });

  async function handleConfirm() {
    const reply = await restore();
    showMessageBox({
      title: '提示',
      text: reply.success ? `${subject}运营关系已恢复` : reply.msg,
      okText: '确定',
      isClickBg: false,
    });
  }
  showMessageBox({
    title,
    text: renderQuestion('确定要恢复企业对', name, '的运营'),
    okText: '确定',
    cancelText: '取消',
    okFn: handleConfirm,
  });
}

const styles = StyleSheet.create({
  text: { fontSize: 15, lineHeight: 23, color: Colors.text5, textAlign: 'center' },
  highlightedText: { color: Colors.danger4 },
});
