import type { HardwareFacts } from 'renderer/bridge'

interface WebGlProbe {
  readonly webgl2: boolean
  /** The graphics hardware's own name, or nothing to read. */
  readonly renderer: string
}

/** Looks through a throw-away context, since a page may only hold a few. */
export function probeWebGl2(): WebGlProbe {
  const context = document.createElement('canvas').getContext('webgl2')
  if (!context) return { webgl2: false, renderer: '' }
  const details = context.getExtension('WEBGL_debug_renderer_info')
  const renderer = details ? String(context.getParameter(details.UNMASKED_RENDERER_WEBGL) ?? '') : ''
  context.getExtension('WEBGL_lose_context')?.loseContext()
  return { webgl2: true, renderer }
}

const sharesMemory = /intel|apple|integrated|uhd|iris/i
const ownMemory = /nvidia|radeon|rtx|gtx/i

export function hardwareInfo({ webgl2, renderer }: WebGlProbe, offersWebGpu: boolean): HardwareFacts {
  const integrated = sharesMemory.test(renderer) && !ownMemory.test(renderer)
  return {
    gpu_class: webgl2 ? (integrated ? 'integrated' : 'discrete') : 'none',
    webgpu: offersWebGpu ? 'yes' : 'no',
  }
}
