import { wechat } from '@/app/host';
import { tip } from '@/app/navigation';
import { needed, type ServerReply } from '@/app/request';

/** Sends somebody a page that the platform has just made for it. */
export async function sharePage(asked: Promise<ServerReply<string>>, title: string, description: string) {
  const reply = await needed(asked);
  if (!reply.success) return tip(reply.msg);
  return wechat.shareWebpage({ webpageUrl: reply.data, title, description });
}
