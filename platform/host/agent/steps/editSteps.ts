import { composePages } from '../../design/composePages'
import { withMedia } from '../../design/film/withMedia'
import { anyOf, briefText } from '../../design/plan/brief/briefText'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { isUnnamed } from '../../design/plan/texts/copy'
import { keepTextsInPlace } from '../../design/scene/fitAgain'
import { followPlan } from '../../design/scene/followPlan'
import { closeScene, type OpenScene, openScene } from '../../design/scene/OpenScene'
import { planAsEdited } from '../../design/scene/planAsEdited'
import { prepareSceneFiles } from '../../design/scene/prepareSceneFiles'
import type { SceneFiles } from '../../design/scene/writeScene'
import { withTab } from '../../store/changes'
import type { StoredDesign, StoredStyle, StoredTab } from '../../store/records'
import type { Store } from '../../store/Store'
import { logoFrom, styleLook } from '../../styles/styleLook'
import type { Attached } from '../attached'
import type { StepTable, Workshop } from '../performStep'
import { retold } from '../scenarios/build'
import { changeAnswer } from '../turns'
import { answerFor, type Outcome, readWishes, type Wishes } from '../wishes/readWishes'
import { withStyle } from '../wishes/styles'
import type { Wish } from '../wishes/Wish'
import { drawPicture } from './drawPicture'
import { turnTab } from './pictureSteps'
import { planOfOpen, withSentPictures } from './planNow'

/** How later requests are carried out: on the design as the person left it, wish by wish, and told as it went. */
export const editSteps: StepTable<'carryOut' | 'takeStyle' | 'takeLogo' | 'takeBack'> = {
  carryOut: async ({ message, pictures, logo }, workshop) => {
    const tab = turnTab(workshop.design)
    const style = styleMeant(workshop.store, tab, message)
    const revised = await carriedOut(workshop, tab, message, { pictures, logo }, style)
    return (latest) => {
      const { scene, plan } = revised
      const answered = saying(tellingOf(latest, tab.plan, plan), revised.answer)
      const { id, revision } = turnTab(latest)
      const name = tab.plan && plan && isUnnamed(tab.plan.texts) ? plan.texts.headline : undefined
      const brand = style && revised.hasStyle ? { designBrandId: style.id } : {}
      // Pictures under review are shown anew.
      if (!scene) return withTab(answered, id, { plan, ...brand, ...(!tab.scene && { review: undefined }) })
      const taken = { scene: tab.scene!, plan: tab.plan, result: scene }
      const changed = withTab(answered, id, { scene, plan, revision: revision + 1, beforeAgent: taken, ...brand })
      return name ? calledNow(changed, tab, name) : changed
    }
  },

  takeStyle: async ({ style }, { design, store, styles = store.records.styles }) => {
    const stored = styles.get(style)
    const { plan } = turnTab(design)
    if (!stored || !plan) return (latest) => latest
    const look = await styleLook(store, { design: design.id }, stored, plan)
    return (latest) => withTab(latest, turnTab(latest).id, { plan: withStyle(turnTab(latest).plan ?? plan, look) })
  },

  takeLogo: async ({ file }, { design, store }) => {
    const logo = await logoFrom(store, { design: design.id }, file)
    return (latest) => {
      const { id, plan } = turnTab(latest)
      return plan ? withTab(latest, id, { plan: { ...plan, logo } }) : latest
    }
  },

  takeBack:
    ({ said }) =>
    (latest) => {
      const { id, revision, beforeAgent } = turnTab(latest)
      if (!beforeAgent) return latest
      const { scene, plan } = beforeAgent
      return saying(withTab(latest, id, { scene, plan, revision: revision + 1, beforeAgent: undefined }), said)
    },
}

/** What the agent says at the end of its work is about the design as it is by then. */
const tellingOf = (design: StoredDesign, before?: DesignPlan, after?: DesignPlan): StoredDesign =>
  design.turn && before && after
    ? { ...design, turn: { ...design.turn, script: retold(design.turn.script, before, after) } }
    : design

/** A design that had no words of its own is called after the first that it gets. */
function calledNow(design: StoredDesign, { id, documentName }: StoredTab, name: string): StoredDesign {
  const titled = !design.isNamed && design.title === documentName ? { ...design, title: name } : design
  return withTab(titled, id, { documentName: name })
}

const saying = (design: StoredDesign, text: string): StoredDesign =>
  text
    ? changeAnswer(design, (message) => ({
        ...message,
        timeline: [...(message.timeline ?? []), { type: 'text', text }],
      }))
    : design

/** The style that the message names, else the one that was chosen for the design, else the only one there is. */
function styleMeant({ records }: Store, { designBrandId }: StoredTab, message: string): StoredStyle | undefined {
  const said = message.toLowerCase()
  const all = [...records.styles.values()].filter(({ document }) => document.swatches.length > 0)
  const named = all.filter(({ name }) => name.length > 2 && said.includes(name.toLowerCase()))
  const own = all.filter(({ pack }) => !pack)
  return (
    named.sort((a, b) => b.name.length - a.name.length)[0] ??
    all.find(({ id }) => id === designBrandId) ??
    records.styles.get(designBrandId ?? '') ??
    (own.length === 1 ? own[0] : undefined)
  )
}

interface Revised {
  /** The new scene's file; none when nothing has changed, or nothing is there yet. */
  readonly scene?: string
  readonly plan?: DesignPlan
  readonly answer: string
  readonly hasStyle: boolean
}

async function carriedOut(
  workshop: Workshop,
  tab: StoredTab,
  message: string,
  { pictures: sent, logo }: Pick<Attached, 'pictures' | 'logo'>,
  style: StoredStyle | undefined,
): Promise<Revised> {
  const { design, store } = workshop
  const shelf = { design: design.id }
  const open = tab.scene ? openScene(store.sceneText(shelf, tab.scene)) : undefined
  const start = withSentPictures(open ? planOfOpen(open, tab) : tab.plan!, design)
  const look = style && (await styleLook(store, shelf, style, start))
  const said = logo ? briefText(message).replace(aboutSentLogo, '') : briefText(message)
  const wishes = readWishes(said, withBrought(start, sent), look)
  const work = new Revision(workshop, open, tab.scenePlan ?? start, start)
  if (sent.length > 0) await work.bring(withBrought(start, sent))
  const hasLogo = logo ? await work.bring({ ...work.plan, logo: await logoFrom(store, shelf, logo) }) : false
  const tried: Outcome[] = []
  for (const wish of wishes.wishes) tried.push({ wish, ...(await work.carryOut(wish)) })
  const drawn = await work.drawPictures()
  const outcomes = tried.map((outcome) => ({ ...outcome, isDone: outcome.isDone || drawn.includes(outcome.wish) }))
  const hasStyle = !!look && work.plan.palette === look.palette
  const unclear = sent.length > 0 ? wishes.unclear.filter((part) => !aboutSent.test(part)) : wishes.unclear
  const answer = answerFor(
    { ...wishes, unclear },
    outcomes,
    [broughtText(sent.length, wishes), logo ? logoText(hasLogo)[wishes.language] : ''].filter(Boolean).join(' '),
  )
  // Pages that are still to come follow those that are there.
  const isBuilding = design.turn?.script.some((step) => step.do === 'storeScene') && tab.scene
  const coming = isBuilding ? (tab.plan?.pages.slice(start.pages.length) ?? []) : []
  const plan = { ...work.plan, pages: [...work.plan.pages, ...coming] }
  const scene = work.hasChanged && open ? await store.keepFile(shelf, closeScene(open), 'scene') : undefined
  return { scene, plan, answer, hasStyle }
}

/** What the person sends along takes the place of the pictures that are there. */
const withBrought = (plan: DesignPlan, sent: readonly string[]): DesignPlan => ({
  ...plan,
  pictures: [...sent, ...plan.pictures.slice(sent.length)],
  ownPictures: [...(plan.ownPictures ?? []), ...sent],
})

const aboutSentLogo =
  /(?:(?:put|add|use|with|place|set|setz\p{L}*|füge|nimm|mit) )?(?:this|our|the|my|attached|dieses|unser|das|mein) logo(?: (?:on|onto|in|auf|darauf|dazu|hinzu)(?: (?:it|the \p{L}+|das \p{L}+|die \p{L}+))?)?/iu

const logoText = (isDone: boolean): Translated<string> =>
  isDone
    ? { en: 'Your logo stands on it now.', de: 'Dein Logo steht jetzt darauf.' }
    : { en: 'I found no room for the logo.', de: 'Für das Logo fehlt der Platz.' }

const aboutSent = anyOf(
  'this|these|it|them|that|pictures?|photos?|images?|attached|dies\\w*|das|bild(?:er)?|fotos?|angehängt\\w*',
)

const broughtText = (count: number, { language }: Wishes): string =>
  count === 0
    ? ''
    : language === 'de'
      ? `${count > 1 ? 'Deine Bilder sind' : 'Dein Bild ist'} jetzt im Design.`
      : `I put your ${count > 1 ? 'pictures' : 'picture'} into the design.`

/** A design while its wishes are carried out one after the other. Without a scene only its plan changes. */
class Revision {
  hasChanged = false
  private text: string
  /** Pictures to be drawn anew once all else is decided, with the wishes that want them. */
  private readonly awaited = new Map<number, Wish[]>()

  constructor(
    private readonly workshop: Workshop,
    private readonly open: OpenScene | undefined,
    /** As the agent first laid the design out. */
    private readonly made: DesignPlan,
    public plan: DesignPlan,
  ) {
    this.text = open ? closeScene(open) : ''
  }

  /** Tells whether anything in the design is different for it. */
  async carryOut(wish: Wish): Promise<Omit<Outcome, 'wish'>> {
    const before = this.plan
    const wanted = wish.plan?.(before) ?? before
    const next = wanted.palette === before.palette ? wanted : { ...wanted, formerPalette: before.palette }
    const pictures = wish.redraws?.(next) ?? []
    for (const picture of pictures) this.awaited.set(picture, [...(this.awaited.get(picture) ?? []), wish])
    const files = await this.follow(next)
    const hasFollowed = wish.otherwise && this.open && closeScene(this.open) !== this.text
    const edit = hasFollowed ? undefined : (wish.edit ?? wish.otherwise)
    const { open, plan } = this
    const edited = open && edit && keepTextsInPlace(open, () => edit(open, plan, files))
    if (this.open && edited) this.plan = planAsEdited(this.open, this.plan)
    const isDone = this.open ? this.noteChange() : next !== before
    // What found no place is not kept for the next format either.
    if (!isDone && pictures.length === 0) this.plan = before
    return { isDone, ...(typeof edited === 'object' && { said: edited }) }
  }

  /** Takes what the person sent along. Tells whether it can be seen. */
  async bring(next: DesignPlan): Promise<boolean> {
    await this.follow(next)
    return this.open ? this.noteChange() : true
  }

  /** Gives the wishes that new pictures fulfil. */
  async drawPictures(): Promise<readonly Wish[]> {
    if (this.awaited.size === 0) return []
    const pictures = [...this.plan.pictures]
    for (const place of this.awaited.keys()) pictures[place] = await drawPicture(this.workshop, this.plan, place)
    await this.follow({ ...this.plan, pictures })
    return this.open && !this.noteChange() ? [] : [...this.awaited.values()].flat()
  }

  private async follow(wanted: DesignPlan): Promise<SceneFiles> {
    const { store, design } = this.workshop
    const next = await withMedia(store, { design: design.id }, wanted)
    const plans = [this.made, this.plan, next]
    const pages = plans.flatMap((plan) => composePages(plan))
    const files = await prepareSceneFiles(store, { design: design.id }, pages, next)
    if (this.open && next !== this.plan) followPlan(this.open, { made: this.made, edited: this.plan, next }, files)
    this.plan = next
    return files
  }

  private noteChange(): boolean {
    const text = this.open ? closeScene(this.open) : ''
    const isNew = text !== this.text
    this.text = text
    this.hasChanged ||= isNew
    return isNew
  }
}
