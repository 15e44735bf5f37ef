/*
 * Tries a real write: makes the folder, puts one byte into a file named after the process and the
 * time, and removes that file again. If one of these steps fails, the error's text becomes the
 * reason.
 */
import type { LocalFiles } from '../localFiles'
import { type ProbeResult, supported, unsupported } from './runProbe'

/** Whether exports can be staged in the system's temporary directory. */
export async function probeLocalFiles({ fs, os, path, processId }: LocalFiles): Promise<ProbeResult> {
  const folder = path.join(os.tmpdir(), 'trelvo', 'buffer')
  const file = path.join(folder, `probe-${processId}-${Date.now()}.bin`)
  try {
    await fs.promises.mkdir(folder, { recursive: true })
    await fs.promises.writeFile(file, new Uint8Array(1))
    await fs.promises.rm(file, { force: true })
    return supported
  } catch (error) {
    return unsupported(String(error))
  }
}
