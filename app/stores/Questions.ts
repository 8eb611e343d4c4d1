import type { ServerReply } from '@/app/request';

/** Keeps late answers away: those to an older question, and those that a former user or screen asked for. */
export class Questions {
  private readonly newest = new Map<string, object>();

  /** Notes a question; the returned function tells whether its answer still counts. */
  ask(name: string) {
    const question = {};
    this.newest.set(name, question);
    return () => this.newest.get(name) === question;
  }

  /** The reply to a question, or nothing when it no longer counts. */
  async reply<Reply extends ServerReply>(name: string, request: Promise<Reply>) {
    const counts = this.ask(name);
    const reply = await request;
    return counts() ? reply : undefined;
  }

  forgetAll() {
    this.newest.clear();
  }
}
