import { accounts } from '@/sandbox/accounts';

import { journey } from './journey';

journey(
  'a message arrives, is read and cleared, and an application is approved',
  async ({ page, sandbox, tap, logIn }) => {
    const listening = page
      .waitForEvent('websocket')
      .then((socket) =>
        socket.waitForEvent('framesent', { predicate: ({ payload }) => String(payload).startsWith('SUBSCRIBE') }),
      );
    await logIn('enterprise');
    await listening;

    const back = () => page.getByRole('button', { name: '返回' }).last().click();
    const bell = page.getByRole('button', { name: '消息', exact: true });
    const shows = (count: number) => bell.getByText(String(count), { exact: true }).waitFor();
    const before = Number(await bell.getByText(/^\d+$/).innerText());
    const content = '运费 < 500 元 & 已更正';
    await fetch(`${sandbox.url}/sandbox/push`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ mobile: accounts.enterprise.mobile, groupCode: 'BLZW', title: '账单更正', content }),
    });
    await shows(before + 1);

    await bell.click();
    await tap(content);
    const unread = page.getByLabel('未读');
    await unread.waitFor();
    await tap('账单更正');
    await page.frameLocator('iframe').getByText(content).waitFor();
    await back();
    await page.getByText('全部已读').waitFor();
    await unread.waitFor({ state: 'hidden' });
    await back();

    await tap('货源大厅');
    await unread.first().waitFor();
    await tap('全部已读');
    await tap('确定');
    await unread.first().waitFor({ state: 'hidden' });
    await back();

    await tap('待办');
    await tap('新成员申请');
    await tap('同意');
    await page.getByText('待处理').waitFor({ state: 'hidden' });
    await page.getByText(`审核人：${accounts.enterprise.name}`).first().waitFor();
  },
);
