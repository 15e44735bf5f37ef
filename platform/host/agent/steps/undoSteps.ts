/*
 * Takes back the agent's last change with the help of three scenes: the present one, the one
 * before that change and the one that it left. Reading and storing come first; the returned
 * function then writes scene, plan and revision into the tab together.
 */
import { closeScene, openScene } from '../../design/scene/OpenScene'
import { withoutChange } from '../../design/scene/withoutChange'
import { wearing } from '../../life/wornStyles'
import { withTab } from '../../store/changes'
import { speechIn } from '../answers/speech'
import type { StepTable } from '../performStep'
import { saying } from '../turns'
import { planOf, sayingBoth, turnTab } from './designNow'

export const undoSteps = {
  /** What the agent did last goes; what the person did since stays. */
  takeBack: async (_, { design, store }) => {
    const { id, scene, beforeAgent: former } = turnTab(design)
    if (!former || !scene)
      return (latest) =>
        sayingBoth(
          latest,
          'There is no change of mine that I could take back.',
          'Es gibt keine Änderung von mir, die ich zurücknehmen könnte.',
        )
    const shelf = { design: design.id }
    const [now, before, after] = [scene, former.scene, former.result].map((file) =>
      openScene(store.sceneText(shelf, file)),
    )
    // These are references to kept files: if they are equal, the scene hasn't been changed since,
    // and the former one can be put back without merging.
    const isUntouched = former.result === scene
    const stays = isUntouched || !now || !before || !after ? [] : withoutChange(now, before, after)
    // `withoutChange` has to run before this, as it works on `now` itself, which is written out
    // here as a new file.
    const next = isUntouched || !now ? former.scene : await store.keepFile(shelf, closeScene(now), 'scene')
    const { say, short, named } = speechIn(planOf(design).texts.language)
    // Requests that came to nothing may lie between.
    const asked = former.asked ? short(former.asked) : say('my last change', 'meiner letzten Änderung')
    const told = [
      say(`It is as it was before ${asked}.`, `Es ist wieder wie vor ${asked}.`),
      !isUntouched &&
        stays.length === 0 &&
        say('What you have done since stays.', 'Was du seitdem gemacht hast, bleibt.'),
      stays.length > 0 &&
        say(
          `You have changed ${named(stays)} since, so that stays as it is.`,
          `${named(stays)} hast du seitdem geändert, das bleibt also, wie es ist.`,
        ),
    ]
    return (latest, draft) => {
      const tab = turnTab(latest)
      const [worn, designBrandId] = [tab.plan, former.plan].map((plan) => plan?.style?.id)
      // The revision goes up here too, say from 4 to 5. Clearing `beforeAgent` makes a second undo
      // in a row end at the check above. `designBrandId` is set when the styles differ, even to
      // undefined if the former plan had none.
      const change = {
        scene: next,
        plan: former.plan,
        revision: tab.revision + 1,
        beforeAgent: undefined,
        ...(worn !== designBrandId && { designBrandId }),
      }
      return saying(withTab(latest, id, wearing(draft, { ...tab, ...change })), told.filter(Boolean).join(' '))
    }
  },
} satisfies Partial<StepTable>
