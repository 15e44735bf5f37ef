import { randomUUID } from 'node:crypto'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { coloursWished } from '../../design/plan/palettes'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { shirtColourIn } from '../../design/plan/shirtColours'
import type { Script, Situation } from '../chooseScript'
import { script } from '../turns'
import { deliver, makePages } from './build'
import { previewing } from './previewing'
import { answering } from './small'
import { buildVariants } from './variants'

/** Small real changes of a design that exists. What the scripted agent doesn't understand, it says so and changes nothing. */
export function editExisting({ text, pictures, plays }: Situation, plan: DesignPlan): Script {
  const format = otherFormat(text, plan) ?? (plays('newTab') ? inFormatOf('as a story', plan) : undefined)
  if (format) return inNewTab(format, !/\bquietly\b/i.test(text))
  if (plays('variants', /\b(?:variations?|variants?|options|varianten)\b/i))
    return buildVariants(plan, /\bfail\b/i.test(text))
  if (plays('preview', /\b(?:show me|preview|vorschau|zeig)\b/i)) return { script: previewing(plan) }
  const edit = pictures.length > 0 ? withPictures(pictures, text, plan) : planEdit(text, plan)
  if (!edit) return { script: answering(whatItCanDo) }
  return {
    plan: edit.plan,
    script: script(
      { waitMs: 600, do: 'work', label: 'Checking your latest edits' },
      edit.redraws
        ? [
            { waitMs: 600, do: 'work', label: 'Generating an image' },
            { waitMs: 600, do: 'drawPicture', picture: 0 },
          ]
        : [],
      { waitMs: 900, do: 'work', label: 'Creating your design' },
      { waitMs: 900, do: 'storeScene', pages: edit.plan.pages.length },
      { waitMs: 300, do: 'write', text: edit.said },
      { waitMs: 600, do: 'finish' },
    ),
  }
}

export interface PlanEdit {
  readonly plan: DesignPlan
  /** What the agent says it did. */
  readonly said: string
  /** The first picture no longer fits and is drawn anew. */
  readonly redraws?: boolean
}

type Edit = (message: string, plan: DesignPlan) => PlanEdit | undefined

const newHeadline: Edit = (message, plan) => {
  const headline = /[“"„«]([^”"“»]+)[”"“»]/.exec(message)?.[1]?.trim()
  if (!headline) return undefined
  return { plan: { ...plan, texts: { ...plan.texts, headline } }, said: `The headline now reads “${headline}”.` }
}

const newShirt: Edit = (message, plan) => {
  const shirt = plan.shirt && shirtColourIn(message)
  return shirt
    ? { plan: { ...plan, shirt }, said: `The shirt is ${shirt} now, and the print goes with it.` }
    : undefined
}

const newColours: Edit = (message, plan) => {
  const palette = coloursWished(message)?.palette
  if (!palette) return undefined
  return { plan: { ...plan, palette }, said: 'I changed the colours and drew the picture to match.', redraws: true }
}

const newPicture: Edit = (message, plan) => {
  const asks = /\b(?:another|new|different|other)\s+(?:picture|image|photo|motif)|\b(?:anderes|neues)\s+(?:bild|foto)/i
  if (!asks.test(message)) return undefined
  const [first, ...others] = plan.motifs
  return {
    plan: { ...plan, motifs: [...others, first] },
    said: 'Here is another picture in the same layout.',
    redraws: true,
  }
}

const fixedPages = ['two-sides', 'product-mockup', 'video-timeline', 'photo-editor', 'multi-resolution']

const newPage: Edit = (message, plan) => {
  const asks = /\b(?:another|one more|a further|an extra|add a)\s+(?:page|slide|screen)|\bweitere\s+(?:seite|folie)/i
  if (!asks.test(message) || fixedPages.includes(plan.setup)) return undefined
  const last = plan.pages.at(-1)!
  const name = last.name.replace(/\d+$/, String(plan.pages.length + 1))
  return { plan: { ...plan, pages: [...plan.pages, { ...last, name }] }, said: 'I added a page at the end.' }
}

/** What the person sends along takes the place of the pictures that are there, whatever else the message asks for. */
function withPictures(pictures: readonly string[], message: string, plan: DesignPlan): PlanEdit {
  const edit = planEdit(message, plan)
  const before = edit?.plan ?? plan
  const sent = pictures.length > 1 ? 'pictures' : 'picture'
  return {
    plan: { ...before, pictures: [...pictures, ...before.pictures.slice(pictures.length)] },
    said: `I ${edit ? 'made the change and ' : ''}put your ${sent} into the design.`,
  }
}

export function planEdit(message: string, plan: DesignPlan): PlanEdit | undefined {
  for (const edit of [newHeadline, newShirt, newColours, newPicture, newPage]) {
    const found = edit(message, plan)
    if (found) return found
  }
  return undefined
}

const whatItCanDo =
  'I’m a scripted agent and don’t understand this one, so I changed nothing. I can change the headline (put the new one in quotation marks) or the colours, draw another picture, add a page, or make the design in another format.'

/** "as a story too": the same words and colours in another format. */
function otherFormat(message: string, plan: DesignPlan): DesignPlan | undefined {
  if (!/\b(?:as|into|also)\s+an?\b|\bals\s+(?:\p{L}+\s+)?(?:\p{L}+)\b/iu.test(message)) return undefined
  const format = inFormatOf(message, plan)
  return format.setup === plan.setup ? undefined : format
}

function inFormatOf(message: string, plan: DesignPlan): DesignPlan {
  const { setup, designType, jobId, pages, shirt } = planFromMessage(message)
  return { ...plan, setup, designType, jobId, pages, shirt }
}

/** The build happens in a tab of its own, where the person is taken or which shows that there is news. */
const inNewTab = (plan: DesignPlan, isShown: boolean): Script => ({
  script: script(
    { waitMs: 600, do: 'work', label: 'Opening the editor' },
    { waitMs: 600, do: 'openTab', tab: { id: randomUUID(), plan, isShown } },
    makePages(0, plan.pages.length),
    deliver(plan),
  ),
  plan: undefined,
})
