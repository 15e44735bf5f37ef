import { type Block, destroy, sameValue } from 'platform/engine-module/scene-form'
import { composePages } from '../../design/composePages'
import { withMedia } from '../../design/film/withMedia'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawnPictures } from '../../design/plan/look/drawings'
import { placesIn, rewritten, textAt } from '../../design/plan/texts/rewritten'
import { pictureOf } from '../../design/scene/fills'
import { fitAgain, keepTextsInPlace } from '../../design/scene/fitAgain'
import { followPlan, type PlanChange } from '../../design/scene/followPlan'
import { allContents, closeScene, contentsOf, type OpenScene, openScene, pagesIn } from '../../design/scene/OpenScene'
import { laidOut, planAsEdited } from '../../design/scene/planAsEdited'
import { prepareSceneFiles } from '../../design/scene/prepareSceneFiles'
import { wordsOf } from '../../design/scene/texts'
import { withoutChange } from '../../design/scene/withoutChange'
import type { SceneFiles } from '../../design/scene/writeScene'
import { pictureSize } from '../../server/files/pictureSize'
import { type Seen, seenIn } from '../answers/seen'
import type { Workshop } from '../performStep'
import type { Edit } from '../requests/Edit'
import { openedScene, planOf, turnTab } from './designNow'
import { drawPicture } from './mediaSteps'

/** The files that a scene needs to follow a change of its plan. */
export const filesFor = (
  { design, store }: Pick<Workshop, 'design' | 'store'>,
  { made, edited, next }: PlanChange,
): Promise<SceneFiles> =>
  prepareSceneFiles(store, { design: design.id }, [made, edited, next].flatMap(composePages), next)

/** A design while its requests are carried out one after the other. Without a scene only its plan changes. */
export class Revision {
  hasChanged = false
  /** Its text; empty without a scene. */
  scene: string
  /** How wide each picture was seen when the revision began. */
  private readonly shapes: ReadonlyMap<string, number>

  private constructor(
    private readonly workshop: Workshop,
    readonly open: OpenScene | undefined,
    /** As the agent first laid the design out. */
    private readonly made: DesignPlan,
    public plan: DesignPlan,
  ) {
    this.scene = open ? closeScene(open) : ''
    this.shapes = this.shapesNow()
  }

  /** Begins with the design as the person left it. */
  static of(workshop: Workshop): Revision {
    const { design, store } = workshop
    const tab = turnTab(design)
    const { open, plan = planOf(design) } = openedScene(store, design.id, tab) ?? {}
    return new Revision(workshop, open, tab.scenePlan ?? plan, plan)
  }

  /** For comparing the design before and after. */
  seen(): Seen {
    return seenIn(this.open ?? laidOut(this.plan), this.plan.clips)
  }

  /** Tells whether anything in the design is different for it. */
  async carryOut(edit: Edit): Promise<boolean> {
    const before = this.plan
    const worded = edit.texts ? withTexts(before, edit.texts) : before
    const planned = edit.plan?.(worded) ?? worded
    const next = await this.redrawn(planned, edit.redraws?.(planned) ?? [])
    const texts = this.open && new Map(allContents(this.open).map((block) => [block, wordsOf(block)]))
    const files = await this.follow(next)
    const { open, plan } = this
    if (open && (edit.scene || edit.texts)) {
      keepTextsInPlace(open, () => {
        if (edit.texts && texts) rewriteOwn(open, edit.texts, texts)
        edit.scene?.(open, plan, files)
      })
      this.plan = planAsEdited(open, this.plan)
    }
    const text = open ? closeScene(open) : ''
    const isDone = open ? text !== this.scene : next !== before
    this.hasChanged ||= open !== undefined && isDone
    this.scene = text
    // What found no place is not kept for the next format either.
    if (!isDone) this.plan = before
    return isDone
  }

  /** Puts the first page back as it was in this scene: the person has approved it. */
  keepFirstPage(former: string): void {
    const { open } = this
    if (!open) return
    withoutChange(open, openScene(former), openScene(closeScene(open)), pagesIn(open)[0])
    this.scene = closeScene(open)
  }

  /** Draws pictures anew that have given so much of their height to words that something on them would be cut off. */
  async drawWhole(): Promise<void> {
    const { workshop, open, plan } = this
    if (!open) return
    const shelf = { design: workshop.design.id }
    const shapes = this.shapesNow()
    const pictures = [...plan.pictures]
    for (const place of drawnPictures(plan)) {
      const file = plan.pictures[place] ?? ''
      const shape = shapes.get(file) ?? 0
      if (shape <= (this.shapes.get(file) ?? 0) * 1.01) continue
      const drawn = pictureSize(workshop.store.readFile(shelf, file))
      if (drawn && shape > (drawn.width / drawn.height) * 1.03)
        pictures[place] = await drawPicture(workshop, plan, place, shape)
    }
    if (sameValue(pictures, plan.pictures)) return
    await this.follow({ ...plan, pictures })
    this.scene = closeScene(open)
  }

  /** Width by height of the widest place in which each picture is shown. */
  private shapesNow(): ReadonlyMap<string, number> {
    const shapes = new Map<string, number>()
    const { open, plan } = this
    for (const block of open ? allContents(open) : []) {
      const file = open && pictureOf(open, block, plan.clips)
      const { width, height } = block.values
      if (file) shapes.set(file, Math.max(shapes.get(file) ?? 0, width / height))
    }
    return shapes
  }

  private async redrawn(plan: DesignPlan, places: readonly number[]): Promise<DesignPlan> {
    const pictures = [...plan.pictures]
    for (const place of places) pictures[place] = await drawPicture(this.workshop, plan, place)
    return places.length > 0 ? { ...plan, pictures } : plan
  }

  private async follow(wanted: DesignPlan): Promise<SceneFiles> {
    const { store, design } = this.workshop
    const next = await withMedia(store, { design: design.id }, wanted)
    const change = { made: this.made, edited: this.plan, next }
    const files = await filesFor(this.workshop, change)
    if (this.open && next !== this.plan) followPlan(this.open, change, files)
    this.plan = next
    return files
  }
}

function withTexts(plan: DesignPlan, exchanged: ReadonlyMap<string, string>): DesignPlan {
  let { texts } = plan
  for (const place of placesIn(texts)) {
    const next = exchanged.get(textAt(plan.texts, place))
    if (next !== undefined) texts = rewritten(texts, place, next)
  }
  return texts === plan.texts ? plan : { ...plan, texts }
}

/** Texts that the plan's change hasn't reached: the person wrote them, or they came from elsewhere. */
function rewriteOwn(open: OpenScene, exchanged: ReadonlyMap<string, string>, before: ReadonlyMap<Block, string>): void {
  for (const page of pagesIn(open))
    for (const block of contentsOf(open, page)) {
      const said = wordsOf(block)
      const next = said && before.get(block) === said ? exchanged.get(said) : undefined
      if (next === '') destroy(open.blocks, block)
      else if (next !== undefined) fitAgain(open, page, block, { said: next })
    }
}
