import { join } from 'node:path'
import { sentenceFor } from '../Refusal'
import { draftFile } from './durableFiles'

/** Less room than this takes no scene with its pictures. */
const trial = Buffer.alloc(256 * 1024)

/** Why nothing new can be stored in a folder, such as a full disk. Nothing when something can. */
export async function storingFault(folder: string): Promise<string | undefined> {
  try {
    const draft = await draftFile(join(folder, 'trial'), trial)
    await draft.discard()
    return undefined
  } catch (error) {
    return `Nothing new can be stored. ${sentenceFor(error, 'Brisel can’t write to its data folder.')}`
  }
}
