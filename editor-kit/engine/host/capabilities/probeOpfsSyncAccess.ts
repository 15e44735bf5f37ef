/*
 * Tries synchronous file access in a worker of its own. The mode goes out as one message; the
 * worker's reply, a worker error or the deadline ends the probe, after which the worker is
 * terminated. The script makes a scratch file, writes to it, opens it twice for reading if the
 * mode is "decoding", and removes it.
 */
import { startInlineWorker } from 'basics/workers'
import type { RunClock } from '../clock/RunClock'
import type { WorkerFileHandle } from '../files/WorkerFileHandle'
import { type ProbeResult, runProbe, unsupported } from './runProbe'

/** "encoding" needs one handle that writes, "decoding" two that read the same file at once. */
type StorageMode = 'encoding' | 'decoding'

export async function probeOpfsSyncAccess(mode: StorageMode, clock: RunClock): Promise<ProbeResult> {
  if (typeof Worker === 'undefined') return unsupported('no workers')
  return runProbe(clock, (finishProbe, addCleanup) => {
    const { worker, terminate } = startInlineWorker(opfsProbeScript)
    addCleanup(terminate)
    worker.onmessage = ({ data }: MessageEvent<ProbeResult>) => finishProbe(data)
    worker.onerror = ({ message }) => finishProbe(unsupported(message))
    worker.postMessage(mode)
  })
}

/** Runs in the worker: synchronous access to files exists nowhere else. */
function opfsProbeScript(): void {
  const probe = async (mode: string): Promise<{ supported: boolean; reason?: string }> => {
    if (!navigator.storage?.getDirectory) return { supported: false, reason: 'no private file system' }
    const root = await navigator.storage.getDirectory()
    // The storage group runs both modes at once, so the mode and a random part keep their files
    // apart.
    const name = `.zelvan-capability-probe-${mode}-${Math.random().toString(36).slice(2)}`
    const file = (await root.getFileHandle(name, { create: true })) as WorkerFileHandle
    try {
      if (!file.createSyncAccessHandle) return { supported: false, reason: 'no synchronous access' }
      // A handle that stays open would keep the file from being removed.
      const writer = await file.createSyncAccessHandle({ mode: 'readwrite' })
      try {
        writer.write(new Uint8Array([1, 2, 3, 4]), { at: 0 })
      } finally {
        // The writer's lock is exclusive; the readers below could not open while it is held.
        writer.close()
      }
      if (mode === 'decoding') {
        const first = await file.createSyncAccessHandle({ mode: 'read-only' })
        try {
          // Opened while `first` is still held: where only one handle at a time is allowed, this
          // throws and the probe reports unsupported.
          const second = await file.createSyncAccessHandle({ mode: 'read-only' })
          second.close()
        } finally {
          first.close()
        }
      }
      return { supported: true }
    } finally {
      await root.removeEntry(name).catch(() => {})
    }
  }
  self.onmessage = ({ data }: MessageEvent<string>) => {
    probe(data)
      .catch((error) => ({ supported: false, reason: String(error) }))
      .then((result) => self.postMessage(result))
  }
}
