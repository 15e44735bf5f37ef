/*
 * Turns the state of a design into what the agent says about it, from the announced plan to the
 * offers at the end. Most steps read the plan and add a message at once; `scorePages` measures the
 * opened scene first and returns the change. `handOver` has to come before `finish`, because it
 * sets the mark on the turn without which `finish` offers nothing. `closingOf` and `nextSteps`
 * work on the plan alone.
 */
import { previewViewsOf } from 'configurations/placements'
import { parsePagePurpose, placementsOfPurpose } from 'configurations/purposes'
import type { NextStep } from 'renderer/bridge'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { insteadOf, purposeOfSize } from '../../design/plan/format/briefRules'
import { isSeries } from '../../design/plan/texts/groups'
import { speechIn } from '../answers/speech'
import type { StepTable } from '../performStep'
import { end, saying, telling, working } from '../turns'
import { atOnce, openedScene, planOf, sayingBoth, turnTab } from './designNow'
import { brokenFiles, checked } from './scorecard'

/** What the agent says of its work. */
export const tellSteps = {
  work: atOnce((design, { label }) => working(design, label)),

  write: atOnce((design, { text }) => saying(design, text)),

  tellPlan: atOnce((design) => {
    const { texts, pages, jobId } = planOf(design)
    const { length } = pages
    // If the job is replaced by another, that is said first: the inner call adds its message
    // before the outer one announces the plan.
    const instead = insteadOf(jobId)
    return sayingBoth(
      instead ? sayingBoth(design, instead.en, instead.de) : design,
      `I’ll build **${texts.headline}** on ${length === 1 ? 'one page' : `${length} pages`}.`,
      `Ich gestalte **${texts.headline}** auf ${length === 1 ? 'einer Seite' : `${length} Seiten`}.`,
    )
  }),

  // Measures the design given with the workshop, but adds the card to the `latest` one, so changes
  // made in between aren't lost.
  scorePages: (_, { design, store }) => {
    const opened = openedScene(store, design.id, turnTab(design))
    // Without an opened scene there is nothing to measure, and the design stays as it is.
    if (!opened) return (latest) => latest
    const { card, told } = checked(opened.open, planOf(design), brokenFiles(store, design.id, opened.open))
    return (latest) => telling(latest, card, ...(told ? [{ type: 'text', text: told } as const] : []))
  },

  preview: atOnce((design) => {
    const preview = previewOf(planOf(design))
    if (!preview)
      return sayingBoth(
        design,
        'There is no preview for this kind of design.',
        'Für diese Art von Design gibt es keine Vorschau.',
      )
    // The request names tab, view and page. Its time tells a repeated request for the same view
    // from the earlier one.
    return sayingBoth(
      { ...design, previewRequest: { tabId: turnTab(design).id, at: Date.now(), ...preview } },
      'Here it is in its place. The preview follows your edits.',
      'So sieht es an seinem Platz aus. Die Vorschau folgt deinen Änderungen.',
    )
  }),

  handOver: atOnce((design, { shortfall }) => {
    // The closing words and a possible shortfall go into one message.
    const told = saying(design, [closingOf(planOf(design)), shortfall].filter(Boolean).join(' '))
    // Built on `told`, not on `design`, or the message just added would be lost. The mark is what
    // `finish` looks for; without a turn there is nothing to mark.
    return { ...told, activity: [], turn: told.turn && { ...told.turn, handedOver: true } }
  }),

  finish: atOnce((design) => {
    // A turn that never handed anything over still ends as finished, but without offers.
    const steps = design.turn?.handedOver && nextSteps(planOf(design))
    return end(steps ? telling(design, { type: 'nextSteps', steps }) : design, { label: 'Finished' })
  }),

  /** The design's own error line tells it, unless it was only slow. */
  fail: atOnce((design, { label, error }) =>
    end(design, { label, error, notice: label === 'Timed out' ? error : undefined }),
  ),
} satisfies Partial<StepTable>

export function closingOf({ setup, pages, texts, isWordless }: DesignPlan): string {
  const { headline, groups, language } = texts
  // A missing headline doesn't matter where the design has no words by intent or is a photo being
  // edited.
  const isUntitled = texts.isUntitled && !isWordless && setup !== 'photo-editor'
  const { say, named, list } = speechIn(language)
  // Pages of a series that have neither a text group nor a device. The first is exempt. Groups
  // count pages from 0 and people from 1: with three pages and a group on page 1, the result is
  // “3”.
  const mute = pages.flatMap(({ device }, page) =>
    isSeries(setup) && page > 0 && !device && !groups.some((group) => group.page === page) ? `${page + 1}` : [],
  )
  // "Team", and nothing about the team
  const isName = (heading: string) => setup === 'slide-deck' && /^\p{L}+(?: \p{L}+)?$/u.test(heading)
  // Headings with no rows under them. In a slide deck one or two words made of letters count as a
  // mere name, such as “New boat”; “Our 3 goals” doesn't, and is left alone unless it is a filler.
  const bare = groups.flatMap(({ heading, rows, isFiller }) =>
    heading && rows.length === 0 && (isFiller || isName(heading)) ? heading : [],
  )
  // At most one kind of gap is named for an untitled design: the hints about bare headings and
  // mute pages wait until it has a headline. Which of the two untitled sentences is used depends
  // on whether any group holds the person's own words.
  return [
    say(`**${headline}** is ready.`, `**${headline}** ist fertig.`),
    isUntitled &&
      (groups.some(({ isFiller }) => !isFiller)
        ? say(
            'The headline is only a stand-in: tell me yours.',
            'Die Überschrift ist nur ein Platzhalter: Sag mir deine.',
          )
        : say(
            'It still needs words of its own: tell me what it’s about, and I’ll put them in.',
            'Die eigenen Worte fehlen noch: Sag mir, worum es geht, und ich setze sie ein.',
          )),
    !isUntitled &&
      bare.length > 0 &&
      say(
        `There is only a heading yet for ${named(bare)}: tell me what belongs there.`,
        `Zu ${named(bare)} steht erst die Überschrift da: Sag mir, was dazugehört.`,
      ),
    !isUntitled &&
      !isWordless &&
      mute.length > 0 &&
      say(
        `${mute.length > 1 ? 'Pages' : 'Page'} ${list(mute)} only ${mute.length > 1 ? 'show' : 'shows'} a picture: tell me what belongs there.`,
        `Auf Seite ${list(mute)} steht nur ein Bild: Sag mir, was dazugehört.`,
      ),
    say('Everything on it can be edited.', 'Alles lässt sich bearbeiten.'),
  ]
    .filter(Boolean)
    .join(' ')
}

/** The first page that can be seen as people will meet it, and where. */
function previewOf({ pages }: DesignPlan) {
  // `page` is the index in the plan, taken before pages without a view drop out, so it still
  // points to the right page.
  const previews = pages.flatMap(({ purpose, ...size }, page) => {
    // A purpose that can't be parsed is looked up as kind “none”, together with the rest of the
    // page's fields.
    const [view] = previewViewsOf(placementsOfPurpose(parsePagePurpose(purpose) ?? { kind: 'none' }, size))
    return view ? { view: view.id, page } : []
  })
  return previews[0]
}

/** What the person may ask for next, as they would say it. */
export function nextSteps(plan: DesignPlan): readonly NextStep[] {
  // Decides between offering a poster and a story, so that nobody is offered a story they already
  // have.
  const hasStory = plan.setup === 'horizontal-stack' || plan.pages.some((page) => purposeOfSize(page) !== undefined)
  const step = (kind: NextStep['kind'], offer: keyof typeof offers.en): NextStep => {
    // The key is checked against the English offers but used for either language, so both need the
    // same keys.
    const [label, prompt, detail] = offers[plan.texts.language][offer]
    return { kind, label, prompt, detail }
  }
  // Improving and extending are offered every time. The preview is offered just where `previewOf`
  // finds a view, as the `preview` step could otherwise only say that there is none.
  return [
    step('improve', plan.setup === 'photo-editor' ? 'light' : plan.isPlain ? 'colors' : 'picture'),
    step('extend', hasStory ? 'poster' : 'story'),
    ...(previewOf(plan) ? [step('deliver', 'inPlace')] : []),
  ]
}

/**
 * Each entry is read by position: label, prompt, detail.
 */
const offers = {
  en: {
    picture: ['Try another picture', 'Use another picture.', 'The same layout with a new motif'],
    colors: ['Try other colours', 'Use other colours.', 'The same layout in another palette'],
    light: ['Make it brighter', 'Make it brighter.', 'As an adjustment that can be taken back'],
    poster: ['Make it a poster too', 'Make it as a poster too.', 'In a tab of its own'],
    story: ['Make it a story too', 'Make it as a story too.', 'In a tab of its own'],
    inPlace: ['See it in place', 'Show me a preview.', 'Where people will meet it'],
  },
  de: {
    picture: ['Ein anderes Bild', 'Nimm ein anderes Bild.', 'Derselbe Aufbau, ein neues Motiv'],
    colors: ['Andere Farben', 'Nimm andere Farben.', 'Derselbe Aufbau in neuen Farben'],
    light: ['Heller machen', 'Mach es heller.', 'Als Anpassung, die sich zurücknehmen lässt'],
    poster: ['Auch als Plakat', 'Mach es auch als Plakat.', 'In einem eigenen Tab'],
    story: ['Auch als Story', 'Mach es auch als Story.', 'In einem eigenen Tab'],
    inPlace: ['An seinem Platz sehen', 'Zeig mir eine Vorschau.', 'Wo man ihm begegnet'],
  },
} as const
