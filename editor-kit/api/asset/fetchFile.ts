import { contentTypeOf } from 'editor-kit/incoming'

/** Fetches like the window does. */
export type Fetch = (address: string) => Promise<Response>

/** Scripts, which no page serves, have their files on the disk. */
export async function fetchFile(address: string): Promise<Response> {
  if (typeof process !== 'object' || !address.startsWith('file:')) return fetch(address)
  const bytes = new Uint8Array(await process.getBuiltinModule('node:fs/promises').readFile(new URL(address)))
  return new Response(bytes, { headers: { 'Content-Type': contentTypeOf(bytes, address) } })
}
