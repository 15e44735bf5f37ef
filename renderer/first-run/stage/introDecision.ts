import type { WelcomeIntro } from 'renderer/bridge'
import { probeWebGl2 } from 'renderer/interface'

export interface IntroCapabilities {
  readonly reducedMotion: boolean
  readonly webgl2: boolean
  /** The graphics renderer's name, empty when it is kept secret. */
  readonly renderer: string
  readonly cores?: number
  /** Gigabytes. */
  readonly memory?: number
}

const softwareRenderer = /swiftshader|llvmpipe|software|basic render/i

/** Why the drawn intro doesn't play here, or null when it does. Only the flag `auto` asks what the machine can do. */
export function introFallBackReason(flag: WelcomeIntro, probe: () => IntroCapabilities): string | null {
  if (flag === 'off') return 'switched off by the flag'
  if (flag === 'on') return null
  const { reducedMotion, webgl2, renderer, cores = 8, memory } = probe()
  if (reducedMotion) return 'reduced motion is on'
  if (!webgl2) return 'no WebGL 2'
  if (softwareRenderer.test(renderer)) return 'no graphics hardware (software drawing)'
  if (cores < 4) return 'fewer than four processor cores'
  if (memory !== undefined && memory < 4) return 'less than 4 GB of memory'
  return null
}

export function introCapabilities(): IntroCapabilities {
  const { hardwareConcurrency, deviceMemory } = navigator as Navigator & { readonly deviceMemory?: number }
  return {
    reducedMotion: matchMedia('(prefers-reduced-motion: reduce)').matches,
    ...probeWebGl2(),
    cores: hardwareConcurrency,
    memory: deviceMemory,
  }
}
