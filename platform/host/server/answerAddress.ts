/*
 * Answers an address either through a gateway service or with a file that `locateAddress` finds.
 * Files get headers that keep them passive, and an SVG must pass a check before it is sent.
 */
import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Host } from '../Host'
import { isShowable } from './files/dataAddress'
import { inkedPicture } from './files/inkedPicture'
import { extensionOf } from './files/mediaTypes'
import { sendFile } from './files/sendFile'
import { locateAddress } from './locateAddress'

/**
 * Content-named files may be cached for a year, since other content means another name.
 */
const forGood = 'private, max-age=31536000, immutable'
const notAtAll = 'no-store'

/** Answers the `brisel:` addresses, which an ordinary browser reaches under the run's token. */
export async function answerAddress(
  request: IncomingMessage,
  response: ServerResponse,
  host: Host,
  address: string,
  query: URLSearchParams,
): Promise<void> {
  // `gateway/files/…` does not match and is looked up as a file. A bare `gateway/` gives an empty
  // service, hence the comparison with undefined.
  const [, service] = /^gateway\/(?!files\/)(.*)$/.exec(address) ?? []
  if (service !== undefined) return host.gateway.answer(request, response, service, query)
  const file = await locateAddress(host, address)
  const headers = {
    'Access-Control-Allow-Origin': '*',
    'Cache-Control': file?.isContentNamed ? forGood : notAtAll,
    'Content-Security-Policy': passivePolicy,
  }
  // An SVG that can't be read counts as refused.
  const isRefused = file && extensionOf(file.path) === 'svg' && !(await isShowableFile(file.path))
  if (isRefused) return void response.writeHead(404, headers).end()
  const ink = query.get('ink')
  // Six hex digits without `#`; any other value is ignored and the file goes out unchanged.
  if (file && ink && /^[\da-f]{6}$/i.test(ink)) {
    const picture = inkedPicture(await readFile(file.path), extensionOf(file.path), `#${ink}`)
    response.writeHead(200, { 'Content-Type': 'image/svg+xml', ...headers })
    return void response.end(picture)
  }
  if (!file || !(await sendFile(request, response, file.path, headers))) response.writeHead(404, headers).end()
}

const isShowableFile = (path: string): Promise<boolean> =>
  readFile(path).then(
    (content) => isShowable(path, content),
    () => false,
  )

/** Files of the person, of packs and of the agent are looked at and never run, also when somebody opens their address. */
const passivePolicy = "default-src 'none'; style-src 'unsafe-inline'; img-src data:; font-src data:; sandbox"
