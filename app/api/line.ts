/**
 * One service method: its verb, a blank and its path below the server's address. Names in braces are arguments that go
 * into the address, in their order; a record given after them is the query of a GET and the JSON body of a POST.
 *
 * A GET only reads, a POST changes something; a third word says where that is not so:
 * - "reads": a question that is sent as a body, such as a search, a check before a form or the reading of a photo.
 * - "writes": a GET that changes something.
 * - "quiet": changes something that no page shows, and may be sent twice: logins, codes by SMS, marks of what was read.
 *
 * Much hangs on it: after a change all open pages are loaded anew, and without a reply the user is told that it may have
 * been made. In doubt leave a POST without a word.
 */
export type Line = `${'GET' | 'POST'} ${string}`;
export type Table = Readonly<Record<string, Line>>;

const holes = /\{\w+\}/g;

export type Kind = 'reads' | 'writes' | 'quiet';

export function kindOf(line: Line): Kind {
  const [verb, , kind] = line.split(' ');
  return (kind as Kind | undefined) ?? (verb === 'GET' ? 'reads' : 'writes');
}

/** Where a line leads: its verb, and its path up to the first argument. */
export function addressOf(line: Line) {
  const [verb, path] = line.split(' ');
  return { verb: verb as 'GET' | 'POST', path: path.split(/[{?]/, 1)[0] };
}

/** Puts the first arguments into the address, each encoded; what is left over is the record to send. */
export function filled(line: Line, given: readonly unknown[]) {
  const [verb, path] = line.split(' ');
  let used = 0;
  const address = path.replace(holes, () => encodeURIComponent(String(given[used++] ?? '')));
  return { verb: verb as 'GET' | 'POST', address, record: given[used] as object | undefined };
}

/** What a list widget has to know of its service; `dataPropsName` is where the rows stand in the reply. */
export type ListSource = { readonly url: string; readonly methods: 'GET' | 'POST'; readonly dataPropsName: string };
