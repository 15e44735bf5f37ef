/*
 * Runs a group of probes side by side under one RunClock and passes each result on while its run
 * is still the registered one. Runs live in a map keyed by token and group, and they end through
 * `finish`, whether the probes have settled, the ceiling was reached, or a cancel or newer run
 * came. The clock limits single probes by counted time, the ceiling limits the whole run by real
 * time.
 */
import { RunClock } from '../clock/RunClock'
import { probeAudioEncode, probeVideoDecode, probeVideoEncode } from './codecProbes'
import { type VideoCodecKey, videoEncodeConfigs } from './codecs'
import { probeOpfsSyncAccess } from './probeOpfsSyncAccess'
import { type ProbeResult, runProbe } from './runProbe'

type Report = (capability: string, supported: boolean) => void
type Probe = (clock: RunClock) => Promise<ProbeResult>

interface DetectionRun {
  readonly clock: RunClock
  readonly onComplete: (answered: boolean) => void
  readonly resolve: (ended: boolean) => void
  ceiling: ReturnType<typeof setTimeout>
}

/** Wall-clock limits of a run, for a thread that hardly ever runs. */
const ceilingMilliseconds = 30_000
const graceMilliseconds = 500

/** Finds out what the web view can really do with codecs and files, and tells each finding as soon as it is there. */
export class CapabilityDetection {
  private readonly runs = new Map<string, DetectionRun>()

  /** Outside a web view there are no codecs to ask, and files are those of the operating system. */
  constructor(private readonly probeLocalFiles?: () => Promise<ProbeResult>) {}

  /** Resolves false when the run was cancelled or nobody knows the group. */
  detect(
    onCapability: Report,
    group: string,
    token = 0,
    onComplete: (answered: boolean) => void = () => {},
  ): Promise<boolean> {
    const probes = this.probesOf(group)
    if (!probes) return Promise.resolve(false)
    const key = `${token}:${group}`
    this.finish(key, 'cancelled')
    return new Promise((resolve) => {
      const run: DetectionRun = { clock: new RunClock(), onComplete, resolve, ceiling: this.armCeiling(key) }
      this.runs.set(key, run)
      const outcomes = Object.entries(probes).map(async ([capability, probe]) => {
        const { supported } = await probe(run.clock)
        // A probe that settles after its run ended, or after a newer run took the key, must not
        // report. Comparing the object and not just the key tells the two runs apart.
        if (this.runs.get(key) === run) onCapability(capability, supported)
      })
      void Promise.allSettled(outcomes).then(() => {
        if (this.runs.get(key) === run) this.finish(key, 'answered')
      })
    })
  }

  cancel(token = 0): void {
    // The colon keeps token 1 from matching the key `12:codec`. A Map allows deletion while its
    // keys are walked.
    for (const key of this.runs.keys()) if (key.startsWith(`${token}:`)) this.finish(key, 'cancelled')
  }

  private finish(key: string, outcome: 'answered' | 'cut off' | 'cancelled'): void {
    const run = this.runs.get(key)
    if (!run) return
    // Removed before the clock stops: stopping makes open probes finish as unsupported, and the
    // check in `detect` then drops those results instead of reporting them.
    this.runs.delete(key)
    clearTimeout(run.ceiling)
    run.clock.stop()
    // A run that was cut off still resolves true, but tells `onComplete` false.
    if (outcome !== 'cancelled') run.onComplete(outcome === 'answered')
    run.resolve(outcome !== 'cancelled')
  }

  private armCeiling(key: string): ReturnType<typeof setTimeout> {
    // After 30 s a further 500 ms pass before the cut, so answers already queued on a thread that
    // was held up can still be handled.
    return setTimeout(() => {
      const run = this.runs.get(key)
      if (run) run.ceiling = setTimeout(() => this.finish(key, 'cut off'), graceMilliseconds)
    }, ceilingMilliseconds)
  }

  private probesOf(group: string): Readonly<Record<string, Probe>> | undefined {
    const { probeLocalFiles } = this
    // An empty group still ends answered, just without findings.
    if (group === 'codec') return probeLocalFiles ? {} : codecProbes
    if (group !== 'storage') return undefined
    if (!probeLocalFiles) return storageProbes
    return {
      tempFileStorage: (clock) => runProbe(clock, async (finishProbe) => finishProbe(await probeLocalFiles())),
    }
  }
}

const videoKeys = Object.keys(videoEncodeConfigs) as VideoCodecKey[]

const codecProbes: Readonly<Record<string, Probe>> = {
  aacEncode: (clock) => probeAudioEncode('aac', clock),
  opusEncode: (clock) => probeAudioEncode('opus', clock),
  ...Object.fromEntries(
    videoKeys.flatMap((key): [string, Probe][] => [
      [`${key}Encode`, (clock) => probeVideoEncode(key, clock)],
      [`${key}Decode`, (clock) => probeVideoDecode(key, clock)],
    ]),
  ),
}

const storageProbes: Readonly<Record<string, Probe>> = {
  tempFileStorage: (clock) => probeOpfsSyncAccess('encoding', clock),
  concurrentFileRead: (clock) => probeOpfsSyncAccess('decoding', clock),
}
