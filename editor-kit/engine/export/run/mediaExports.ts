/*
 * Exports a video or sound with an engine made for that one job. `ExportRun.with` loads the engine
 * and the scene, and `drive` steps the engine while the native operation works. The operation's
 * progress callback feeds the activity watch, the pace of the steps and the caller's own callback.
 * A staged file is read inside the run, before the engine is deleted.
 */
import { type BlockAPI, toNativeAudioOptions, VideoBitratePreset } from 'editor-kit/api'
import type { BlockId, NativeVideoExportOptions } from 'editor-kit/module'
import type { ExportJob, ExportKinds, ExportResult } from '../messages'
import { ExportRun, type RunOptions } from './ExportRun'
import { readBytes, readStagedBytes } from './readBytes'

type VideoOptions = ExportKinds['exportVideo']['options']

/** Blocks of sound that may wait for the encoder before the engine has to pause. */
const longestBacklog = 10

export function runVideoExport(
  job: ExportJob<'exportVideo'>,
  options: RunOptions<'exportVideo'>,
): Promise<ExportResult<'exportVideo'>> {
  const { block, mimeType = 'video/mp4', timeOffset = 0 } = job.exportOptions
  return ExportRun.with(job, options, async (run, native) => {
    // Asked of the export engine, once the scene is loaded. An explicit 0 is kept, since only a
    // missing duration is replaced.
    const duration = job.exportOptions.duration ?? run.block.getDuration(block)
    let progressed = false
    const isUrgent = (moreWork: boolean) => {
      const urgent = moreWork && progressed
      // Cleared after each step, so progress hurries just the step after it. A step that reports a
      // frame and has more work is followed at once; if the next one reports nothing, the one
      // after waits for the timer.
      progressed = false
      return urgent
    }
    const result = await run.drive('Video export timed out due to inactivity.', { isUrgent }, () =>
      run.operation<Uint8Array>((resolve, reject) => {
        const operation = native.exportVideoToBuffer(
          block,
          timeOffset,
          duration,
          mimeType,
          (renderedFrames, encodedFrames, totalFrames) => {
            run.activity.touch()
            progressed = true
            options.onProgress?.({ renderedFrames, encodedFrames, totalFrames })
          },
          readBytes(resolve, reject),
          nativeVideoOptions(job.exportOptions),
        )
        // Starts the clock of the watch, which otherwise can't run out before the first progress.
        run.activity.touch()
        return operation
      }),
    )
    return { data: await readStagedBytes(result), mimeType }
  })
}

function nativeVideoOptions(options: VideoOptions): NativeVideoExportOptions {
  const { videoBitrate = 'System', targetWidth, targetHeight } = options
  return {
    coverTimeOffset: options.coverTimeOffset,
    h264Profile: options.h264Profile ?? 77,
    h264Level: options.h264Level ?? 52,
    framerate: options.framerate,
    videoBitrate: typeof videoBitrate === 'number' ? videoBitrate : VideoBitratePreset[videoBitrate],
    audioBitrate: options.audioBitrate ?? 0,
    useTargetSize: targetWidth !== undefined && targetHeight !== undefined,
    targetWidth: targetWidth ?? 0,
    targetHeight: targetHeight ?? 0,
    allowTextOverhang: false,
    audioCodec: options.audioCodec ?? 0,
  }
}

export function runAudioExport(
  job: ExportJob<'exportAudio'>,
  options: RunOptions<'exportAudio'>,
): Promise<ExportResult<'exportAudio'>> {
  const { block, mimeType = 'audio/wav', timeOffset = 0 } = job.exportOptions
  return ExportRun.with(job, options, async (run, native) => {
    let backlog = 0
    // With 30 blocks rendered and 15 encoded the backlog is 15, so updates pause and the steps
    // come by timer. At 25 encoded it is 5, and they go on.
    const pace = { mayUpdate: () => backlog < longestBacklog, isUrgent: (moreWork: boolean) => moreWork }
    const result = await run.drive('Audio export timed out due to inactivity.', pace, async () => {
      // Loading happens inside `drive`, so the engine is stepped meanwhile.
      await loadMedia(run.block, block)
      const duration = job.exportOptions.duration ?? run.block.getDuration(block)
      return run.operation<Uint8Array>((resolve, reject) =>
        native.exportAudioToBuffer(
          block,
          timeOffset,
          duration,
          mimeType,
          (renderedFrames, encodedFrames, totalFrames) => {
            backlog = renderedFrames - encodedFrames
            run.activity.touch()
            options.onProgress?.({ renderedFrames, encodedFrames, totalFrames })
          },
          readBytes(resolve, reject),
          toNativeAudioOptions(job.exportOptions),
        ),
      )
    })
    return { data: await readStagedBytes(result), mimeType }
  })
}

/** What isn't loaded when the export comes to it would be silent. A clip that can't be loaded stays so. */
async function loadMedia(blocks: BlockAPI, block: BlockId): Promise<void> {
  try {
    // A block that can play is its own source; otherwise its fill is, if it can have one. A block
    // with neither fails the next check and is passed over.
    const source = !blocks.supportsPlaybackControl(block) && blocks.supportsFill(block) ? blocks.getFill(block) : block
    if (blocks.supportsPlaybackControl(source) && !blocks.unstable_isAVResourceLoaded(source)) {
      await blocks.forceLoadAVResource(source)
    }
  } catch {
    // Its neighbours can still be heard.
  }
  // Outside the `try`, so the children are visited even when their parent couldn't be loaded.
  for (const child of blocks.getChildren(block)) await loadMedia(blocks, child)
}
