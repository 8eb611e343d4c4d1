import { StyleSheet } from 'react-native';

import { messageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors } from '@/app/theme';
import { Text } from '@/common';

type Ask = () => Promise<ServerReply>;

/** The question in a confirmation dialog. Every second part is a plate or a name, which is highlighted. */
export const question = (...parts: string[]) => (
  <Text style={styles.text}>
    {parts.map((part, index) =>
      index % 2 ? (
        <Text key={index} style={styles.name}>
          {part}
        </Text>
      ) : (
        part
      ),
    )}
  </Text>
);

/** Asks the manager for confirmation, and then stops a vehicle or a driver from working for the company. */
export function endOperation(name: string, end: Ask) {
  async function run() {
    const reply = await end();
    if (!reply.success) tip(reply.msg);
  }
  messageBox({
    title: '解除运营确认',
    text: question('确定要解除企业对', name, '的运营'),
    okText: '确定',
    cancelText: '取消',
    okFn: run,
  });
}

type Restore = { what?: string; check: Ask; restore: Ask };

/** Lets a vehicle or a driver work for the company again. The platform first checks whether this is possible. */
export async function restoreOperation(name: string, { what = '车辆', check, restore }: Restore) {
  const title = '恢复运营确认';
  const checked = await check();
  if (!checked.success) return messageBox({ title, text: checked.msg, okText: '确定' });

  async function run() {
    const reply = await restore();
    messageBox({
      title: '提示',
      text: reply.success ? `${what}运营关系已恢复` : reply.msg,
      okText: '确定',
      isClickBg: false,
    });
  }
  messageBox({
    title,
    text: question('确定要恢复企业对', name, '的运营'),
    okText: '确定',
    cancelText: '取消',
    okFn: run,
  });
}

const styles = StyleSheet.create({
  text: { fontSize: 15, lineHeight: 23, color: Colors.text5, textAlign: 'center' },
  name: { color: Colors.danger4 },
});
