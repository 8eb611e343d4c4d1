/**
 * One service method: its verb, a blank and its path below the server's address. Names in braces are arguments that go
 * into the address, in their order; a record given after them is the query of a GET and the JSON body of a POST.
 */
export type Line = `${'GET' | 'POST'} ${string}`;
export type Table = Readonly<Record<string, Line>>;

const holes = /\{\w+\}/g;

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

/** What a list widget has to know of its service. */
export type ListSource = { readonly url: string; readonly methods: 'GET' | 'POST' };

export function listOf(line: Line): ListSource {
  const { verb, path } = addressOf(line);
  return { url: path, methods: verb };
}
