import { readFile } from 'node:fs/promises'
import { itemAt } from 'basics/lists'
import { setupFacts } from 'configurations'
import type { Shelf, Store } from '../../store/Store'
import { filmPicture, filmThing } from '../../workers'
import { pictureColors } from '../paintPicture'
import type { Clip, DesignPlan } from '../plan/DesignPlan'
import { drawingOf } from '../plan/look/drawings'
import { cutOf, type Shot } from './cut'

/** Pictures of a shape so much unlike the page's would lose most of what they show. */
const mostCropped = 1.6

/** What the person may want of a clip beyond its cut, as for a longer transition. */
const spareSeconds = 1

/** A film with a clip for each picture that doesn't move yet, or not for as long as it is to be seen. Nothing else changes. */
export async function withClips(store: Store, shelf: Shelf, plan: DesignPlan, only?: number): Promise<DesignPlan> {
  const before = plan.clips ?? {}
  let clips = before
  for (const shot of shotsOf(plan)) {
    const picture = plan.pictures[shot.picture]
    if (!picture || (only !== undefined && only !== shot.picture)) continue
    const { width, height } = itemAt(plan.pages, 0)
    const ratio = width / height
    const known = clips[picture]
    if (known?.isOwn || (known && known.seconds >= shot.seconds && cropped(known.ratio, ratio) < mostCropped)) continue
    const order = { ratio, seconds: Math.ceil(shot.seconds) + spareSeconds }
    const bytes = await filmed(store, shelf, plan, shot, order)
    if (bytes) clips = { ...clips, [picture]: { ...order, file: await store.keepFile(shelf, bytes, 'mp4') } }
  }
  return clips === before ? plan : { ...plan, clips }
}

const cropped = (a: number, b: number) => Math.max(a / b, b / a)

/** All that a design shows one after the other; nothing where it stands still. */
export const shotsOf = (plan: DesignPlan): readonly Shot[] =>
  setupFacts[plan.setup].kind === 'film' ? plan.pages.flatMap((_, page) => cutOf(plan, page)) : []

/** Those of its pictures that a film doesn't have yet, since it was made longer. */
export const picturesToCome = (plan: DesignPlan): readonly number[] =>
  plan.pictures.length === 0
    ? []
    : shotsOf(plan).flatMap(({ picture }) => (picture < plan.pictures.length ? [] : picture))

/** What was drawn here moves in itself; over any other picture the camera goes. */
async function filmed(
  store: Store,
  shelf: Shelf,
  plan: DesignPlan,
  { picture }: Shot,
  order: Pick<Clip, 'ratio' | 'seconds'>,
): Promise<Uint8Array | undefined> {
  const file = plan.pictures[picture]
  if (!file) return undefined
  const { motif, coat, seed } = drawingOf(plan, picture)
  if (!plan.ownPictures?.includes(file))
    return filmThing({ thing: motif, coat, seed, colors: pictureColors(plan.palette) }, order)
  // One whose file is lost stays the gap that it is.
  const content = await readFile(store.filePath(shelf, file)).catch(() => undefined)
  return content && filmPicture(content, order)
}
