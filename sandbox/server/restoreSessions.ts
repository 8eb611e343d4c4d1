import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

import { type Data, type Session } from '../data';

function readSessions(path: string): Session[] {
  try {
    return JSON.parse(readFileSync(path, 'utf8')) as Session[];
  } catch {
    return [];
  }
}

/**
 * Restores the sessions of the previous sandbox that used this file, so that its users stay logged in. Returns a
 * function that saves the current sessions.
 */
export function restoreSessions(data: Data, path: string) {
  // Accounts that users created in the previous sandbox are gone, and new accounts may get the same ids.
  data.sessions = readSessions(path).filter(({ userId }) => data.people.some((person) => person.userId === userId));
  let savedText = '';
  return () => {
    const text = JSON.stringify(data.sessions);
    if (text === savedText) return;
    savedText = text;
    try {
      mkdirSync(dirname(path), { recursive: true });
      writeFileSync(path, text);
    } catch (error) {
      console.warn(`Users will have to log in again after a restart of the sandbox: ${(error as Error).message}`);
    }
  };
}
