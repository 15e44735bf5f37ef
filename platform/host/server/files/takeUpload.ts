import { randomUUID } from 'node:crypto'
import { createWriteStream } from 'node:fs'
import { rename, rm } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { dirname, join } from 'node:path'
import { Transform } from 'node:stream'
import { pipeline } from 'node:stream/promises'
import { Refusal, sentenceFor } from '../../Refusal'
import { makeFolder } from '../../store/durableFiles'
import { safeSegments } from '../access/fileInside'

export const largestFile = 1024 ** 3

/** Takes a file that the person handed to the window: a browser gives the page no path, so the file gets one in the inbox. */
export async function takeUpload(
  request: IncomingMessage,
  response: ServerResponse,
  inbox: string,
  path: string,
): Promise<void> {
  const [folder = '', ...inside] = safeSegments(path) ?? []
  const name = inside.at(-1)
  if (name === undefined || !/^[0-9a-f-]{36}$/.test(folder)) return void response.writeHead(400).end()
  const file = join(inbox, folder, ...inside)
  // Not named after the file, whose own name may be as long as a name can be.
  const draft = join(dirname(file), `.${randomUUID()}.part`)
  try {
    await makeFolder(dirname(file))
    await pipeline(request, upTo(largestFile, name), createWriteStream(draft))
    await rename(draft, file)
    response.writeHead(204).end()
  } catch (error) {
    await rm(draft, { force: true })
    response
      .writeHead(422, { 'Content-Type': 'text/plain; charset=utf-8' })
      .end(sentenceFor(error, `${name} can't be read.`))
  }
}

function upTo(most: number, name: string): Transform {
  let size = 0
  return new Transform({
    transform(piece: Buffer, _encoding, done) {
      size += piece.length
      done(size > most ? new Refusal(`${name} is larger than 1 GB.`) : null, piece)
    },
  })
}
