/** Fetches like the window does. */
export type Fetch = (address: string) => Promise<Response>

/** Scripts, which no page serves, have their files on the disk. */
export const fetchFile: Fetch = async (address) =>
  typeof process === 'object' && address.startsWith('file:')
    ? new Response(new Uint8Array(await process.getBuiltinModule('node:fs/promises').readFile(new URL(address))))
    : fetch(address)
