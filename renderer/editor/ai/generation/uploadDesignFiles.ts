/*
 * Walks through any input for a model and replaces each address of a design file by that of an
 * uploaded copy. `visit` goes into arrays and plain records and builds new ones, while
 * `uploadFile` reads the file, asks the gateway for a place and sends it there.
 */
import { resolveWorkspaceUri } from '../../resources/workspaceResources'
import { gatewayUrl } from './gatewayModels'

const isDesignFile = (text: string) => /^(?:brisel:\/\/asset\/|workspace:\/\/)/.test(text)

/** A model can't reach the files of a design: gives what it is asked with as it was, but with addresses that it can read. */
export async function uploadDesignFilesToGateway<Input>(input: Input, designId: string): Promise<Input> {
  const uploads = new Map<string, Promise<string>>()
  const visit = async (value: unknown): Promise<unknown> => {
    if (typeof value === 'string' && isDesignFile(value)) {
      // The promise is stored before anything is awaited, so an address that occurs twice is
      // uploaded once.
      const upload = uploads.get(value) ?? uploadFile(value, designId)
      uploads.set(value, upload)
      return upload
    }
    if (Array.isArray(value)) return Promise.all(value.map(visit))
    if (!isPlainRecord(value)) return value
    const entries = Object.entries(value).map(async ([key, field]) => [key, await visit(field)])
    return Object.fromEntries(await Promise.all(entries))
  }
  return (await visit(input)) as Input
}

/**
 * Instances of classes, such as a `Blob`, don't count as records and are passed on as they are.
 */
const isPlainRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype

async function uploadFile(address: string, designId: string): Promise<string> {
  const read = await fetch(address.startsWith('workspace:') ? resolveWorkspaceUri(address, designId) : address)
  if (!read.ok) throw new Error('A file of the design could not be read.')
  const file = await read.blob()
  const granted = await fetch(`${gatewayUrl}/v1/uploads`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ content_type: file.type }),
  })
  // The status goes along, so that a caller can tell refusals apart.
  if (!granted.ok) throw Object.assign(new Error('The upload was refused.'), { status: granted.status })
  const { upload_url: place, asset_url: uploaded } = await granted.json()
  const sent = await fetch(place, { method: 'PUT', headers: { 'Content-Type': file.type }, body: file })
  if (!sent.ok) throw new Error('A file of the design could not be sent.')
  return uploaded
}
