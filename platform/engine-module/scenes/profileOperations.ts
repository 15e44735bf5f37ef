/*
 * Holds the print settings of one engine in local variables that the returned operations share.
 * They belong to no block, so replacing the scene leaves them as they are.
 */
import type { SceneOperations } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'

/**
 * Picked by the pattern of their names, so a further operation that fits one must be provided
 * here, too.
 */
type ProfileOperations = Pick<
  SceneOperations,
  Extract<
    keyof SceneOperations,
    `${string}CMYKProfile${string}` | `${string}RenderingIntent` | `${string}Compensation${string}`
  >
>

/** The printer's colour profile is kept for callers; colours on screen don't follow it. */
export function profileOperations({ answers, tasks }: Engine): ProfileOperations {
  let profile = { name: '', size: 0 }
  let intent = 1
  let compensates = true
  return {
    setCMYKProfile: (uri, done) =>
      tasks.start('setCMYKProfile', done, () => {
        // Only the address is noted, as the name; the size stays 0.
        profile = { name: uri, size: 0 }
      }),
    loadCMYKProfile: (done) => tasks.start('loadCMYKProfile', done, () => {}),
    removeCMYKProfile: () => {
      profile = { name: '', size: 0 }
    },
    getColorRenderingIntent: () => intent,
    isBlackPointCompensationEnabled: () => compensates,
    setBlackPointCompensationEnabled: (enabled) => {
      compensates = enabled
    },
    ...answers.results({
      setCMYKProfileFromData: (data) => {
        profile = { name: 'Custom', size: data.length }
      },
      // Answers a copy, so that callers cannot change what is kept.
      getCMYKProfileInfo: () => ({ ...profile }),
      setColorRenderingIntent: (wanted) => {
        // Checked before it is stored: after a refusal the former intent still holds.
        if (![0, 1, 2, 3].includes(wanted)) throw new Failure(`There is no rendering intent ${wanted}.`)
        intent = wanted
      },
    }),
  }
}
