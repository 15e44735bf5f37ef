/*
 * Takes what a person does in a design, such as sending, approving, choosing or answering, and
 * returns the design with the turn that follows from it. Designs aren’t changed in place: each
 * function builds a new one and mostly hands it to the functions that begin, continue or end a
 * turn. A turn carries a script of steps still to be done and what it waits for, so most answers
 * come down to putting steps in front of that script, into it or in its place. Requests that no
 * longer fit the state are refused or leave the design as it was.
 */
import { setupFacts } from 'configurations'
import { dequal } from 'dequal'
import type { DesignMode, Message, PayloadOf, PermissionOutcome, TimelineItem, YesNo } from 'renderer/bridge'
import { effortLevelsFor, matchEffortMode, skippedAnswerText } from 'renderer/rules'
import { anyOf } from '../design/plan/brief/briefText'
import { languageOf } from '../design/plan/brief/languageOf'
import type { DesignPlan, Language } from '../design/plan/DesignPlan'
import { isOfStyle, paletteOfStyle } from '../design/plan/look/palettes'
import { isSetIn } from '../design/plan/look/typefacesOfStyle'
import { configFor } from '../design/plan/planFromMessage'
import { Refusal } from '../Refusal'
import { tabOf, workingTab } from '../snapshot/designViews'
import { offeredModels } from '../snapshot/models'
import { refuseWhileWorking, withTab } from '../store/changes'
import type { Draft } from '../store/Draft'
import type { BrokenOff, StoredAttachment, StoredDesign, StoredStyle, StoredTab } from '../store/records'
import type { Store } from '../store/Store'
import { decidedStyle } from '../styles/styleAnswers'
import { speechIn } from './answers/speech'
import { attachedTo } from './attached'
import { chooseScript, type Script, type Situation } from './chooseScript'
import { consents, failedWish, restOf } from './goingOn'
import type { Wording } from './requests/Edit'
import { answering, checking, creating, finish, withoutMedia } from './scenarios/build'
import { reviewChange } from './scenarios/editExisting'
import { firstBuild } from './scenarios/firstBuild'
import { designNow } from './steps/designNow'
import { withAnswer, wordsChosen } from './steps/questions'
import { putDocument, renamed } from './steps/styleSteps'
import { calling } from './steps/toolSteps'
import { isRunning, type Step } from './Turn'
import { afterPages, beforeEnd, begin, end, goOn, takeUp } from './turns'

/** What the person says and answers, and what the agent is to do about it. */

export interface PersonMessage extends Required<Pick<PayloadOf<'send'>, 'text' | 'modelKey' | 'attachments'>> {
  readonly tabId: string
  /** Scenarios that a check asked for. */
  readonly scenarios: readonly string[]
}

/**
 * Tries the readings of a message from the narrowest to the widest: consent to an open review,
 * going on with what was broken off, a repeated wish that had failed, a change during a review,
 * and at last a wish of its own. The first two return early and choose no new script.
 */
export function receive(design: StoredDesign, message: PersonMessage, draft: Draft, store: Store): StoredDesign {
  refuseWhileWorking(design)
  const { text, tabId, modelKey, scenarios } = message
  const tab = tabOf(design, tabId)
  // Files that were sent before keep their object and their first intent, even if the message
  // names them again. The next step finds the newly sent ones by that identity, so copying each of
  // them here would attach old files to every message.
  const attachments = design.attachments.map((each): StoredAttachment => {
    const choice = message.attachments.find(({ id }) => id === each.id)
    return choice && !each.sent ? { ...each, intent: choice.intent, sent: true } : each
  })
  const sent = attachments.filter((each) => !design.attachments.includes(each))
  const said: Message = {
    role: 'user',
    content: text,
    tabId,
    attachments: sent.map(({ id, name, ext, kind, path, intent }) => ({ id, name, ext, kind, file: path, intent })),
  }
  const { turn } = design
  // A review counts only if the turn waits for it on this very tab. A message to another tab is
  // treated as an ordinary one.
  const review = turn?.awaits === 'review' && turn.tabId === tabId ? tab.review : undefined
  // A "yes" that brings files along isn’t mere consent, as the files would be left unheeded.
  if (turn && review && sent.length === 0 && consents(text)) return begin(approved(design, tab), said, turn)

  const rest = review || sent.length > 0 ? undefined : restOf(design, tabId, text)
  if (rest) return takeUp({ ...design, modelKey }, said, withLastWord(rest, text))

  // Who only says to try again means what they have said before.
  const meant = (!review && failedWish(design, tabId, text)) || said
  const heard = { ...design, modelKey, attachments }
  // The scenarios come last because the situation itself starts with an empty list.
  const situation = { ...situationOf(heard, tab, meant, draft, store), scenarios }
  const { shown } = situation
  const isReview = turn && review && shown
  // During a review the change is made first and the steps that were waiting follow it, so the
  // turn still reaches its later pages and its end.
  const { plan, script }: Script = isReview
    ? { script: [...reviewChange(situation, shown, review.kind), ...turn.script] }
    : chooseScript(situation)
  // Whatever else the agent waited for is answered by the message.
  const free = isReview ? heard : { ...end(heard, { label: 'Finished' }), pageStage: undefined }
  // The plan has to be on the tab before the turn begins, since its steps build from there. What
  // the agent can’t use is told ahead of all other steps.
  return begin(plan ? withTab(free, tabId, planned(tab, plan)) : free, said, {
    tabId,
    script: [...tellUseless(situation, plan), ...script],
    effort: effortFor(draft, modelKey, tab),
  })
}

/** Who asks for more than was left gets an answer all the same. */
function withLastWord(rest: BrokenOff, asked: string): BrokenOff {
  // Applies only when nothing but the finish is left and the turn wasn’t handed over. Otherwise
  // the remaining steps run as they are.
  const { turn } = rest
  if (turn.handedOver || turn.script[0]?.do !== 'finish') return rest
  const { say } = speechIn(languageOf(asked))
  return {
    ...rest,
    turn: { ...turn, script: answering(say('That was all, it’s done.', 'Das war alles, es ist fertig.')) },
  }
}

/** What the agent knows as it hears a message. */
function situationOf(design: StoredDesign, tab: StoredTab, said: Message, draft: Draft, store: Store): Situation {
  // Only files named in the message count, not all of the design’s. When an earlier wish is
  // repeated, its message is passed in here and brings its own files back.
  const { id, attachments, designMode } = design
  const given = attachments.filter((each) => said.attachments?.some(({ id }) => id === each.id))
  return {
    tab,
    shown: designNow(store, id, tab),
    text: said.content,
    isManual: designMode === 'manual',
    attachments: given,
    ...attachedTo(said.content, given, (file) => store.readFile({ design: id }, file)),
    draft,
    scenarios: [],
  }
}

/** The effort level that the person's mode means on this model, for a first build or a refinement. */
function effortFor({ settings }: Draft, modelKey: string, { scene }: StoredTab): string | undefined {
  // A model without effort levels gets none. Otherwise the mode yields one level for a first build
  // and one for refining, and a tab that has a scene takes the latter.
  const { account, connections, preferences } = settings
  const levels = offeredModels(account, connections).find(({ key }) => key === modelKey)?.effortLevels
  if (!levels?.length) return undefined
  const [, firstBuild, refinement] = effortLevelsFor(matchEffortMode(preferences.effort, levels), levels)
  return scene ? refinement : firstBuild
}

function tellUseless(
  { damaged, mute, shown, sounds, tab, text: said, unread }: Situation,
  plan: DesignPlan | undefined,
): readonly Step[] {
  const { say, named } = speechIn(languageOf(said))
  // A design that is there tells by itself what it can't take.
  const unheard =
    !shown && plan && setupFacts[plan.setup].kind !== 'film' ? Object.values(sounds).map(({ name }) => name) : []
  // Each entry is a sentence or false. The sentences are joined into one message, and if there are
  // none, no step is added and the agent says nothing about files.
  const told = [
    damaged.length > 0 &&
      say(
        `I can’t open ${named(damaged)}, so I leave it out. A new copy or export without a password may work.`,
        `${named(damaged)} lässt sich nicht öffnen und bleibt weg. Eine neue Kopie oder ein Export ohne Passwort könnte gehen.`,
      ),
    // Styles tell by themselves what they have learned from.
    tab.kind === 'design' &&
      unread.length > 0 &&
      say(
        `I can’t use ${named(unread)}. Pictures, films, sounds, PDFs, fonts and plain texts work.`,
        `Mit ${named(unread)} kann ich nichts anfangen. Bilder, Filme, Töne, PDFs, Schriften und einfache Texte gehen.`,
      ),
    mute.length > 0 &&
      say(
        `The sound of ${named(mute)} is of a kind that can’t be played. Saved as MP4 with AAC sound it is heard.`,
        `Der Ton von ${named(mute)} lässt sich nicht abspielen. Als MP4 mit AAC-Ton gespeichert ist er zu hören.`,
      ),
    unheard.length > 0 &&
      say(
        `Only films have sound, so I leave out ${named(unheard)}.`,
        `Ton haben nur Filme, also bleibt ${named(unheard)} weg.`,
      ),
  ]
  const text = told.filter(Boolean).join(' ')
  return text ? [{ waitMs: 0, do: 'write', text }] : []
}

/** The first turn of a tab decides what it is edited in, and what it is called until its design is there. */
function planned({ config, scene, documentName, plan: before }: StoredTab, plan: DesignPlan): Partial<StoredTab> {
  const { designType, jobId, texts } = plan
  // A tab with a scene keeps the configuration it is edited in. Without one, the configuration
  // follows the new plan, and a name given earlier survives only while the headline is the same.
  if (scene) return { plan, designType, jobId, config: config ?? configFor(plan) }
  const isSame = before?.texts.headline === texts.headline
  return { plan, designType, jobId, config: configFor(plan), documentName: isSame ? documentName : undefined }
}

/** An answer without anything in it isn't shown, and the person would not know what became of their message. */
export function stopTurn(design: StoredDesign): StoredDesign {
  // Looks at the last message alone: words or a single entry in its timeline are enough for it to
  // be shown without the notice.
  const { content, timeline } = design.messages.at(-1) ?? {}
  const isEmpty = !content && !timeline?.length
  return end(design, { label: 'Stopped', ...(isEmpty && { notice: 'Stopped before anything was changed.' }) })
}

/**
 * A note turns approval into a further wish. Without one, or with blanks only, the waiting turn
 * simply goes on.
 */
export function approve(design: StoredDesign, tabId: string, note?: string): StoredDesign {
  const tab = tabOf(design, tabId)
  const { turn } = design
  if (!tab.review || turn?.awaits !== 'review') throw new Refusal('Nothing waits for your approval.')
  const next = approved(design, tab)
  const message = note?.trim()
  if (!message) return goOn(next, turn)
  // Only after the first page can a wish be meant for the rest: "use more whitespace on the other
  // slides" then leaves the approved page alone.
  const isForOthers = tab.review.kind === 'first_page' && otherPages.test(message)
  const wish: Step = { waitMs: 600, do: 'carryOut', message, ...(isForOthers && { isForOthers }) }
  // After a review of images the wish is carried out at once. After other reviews its place in the
  // waiting script is found by where the pages are made.
  const script = tab.review.kind === 'images' ? [wish, ...turn.script] : afterPages(turn.script, wish)
  return begin(next, { role: 'user', content: message, tabId, internal: true }, { ...turn, script })
}

const otherPages = anyOf(
  '(?:other|next|following|remaining) (?:slides|pages|cards|ones)|(?:anderen|nächsten|folgenden|übrigen|restlichen) (?:folien|seiten|karten)',
)

/**
 * Closes the review and remembers its kind as approved, next to the kinds approved before.
 */
const approved = (design: StoredDesign, { id, review, approvals }: StoredTab): StoredDesign =>
  withTab(design, id, { review: undefined, approvals: review ? { ...approvals, [review.kind]: true } : approvals })

/** A design that exists takes the style on at once, or when the agent has done with it what else was asked for. */
export function chooseStyle(design: StoredDesign, tabId: string, style: StoredStyle | undefined): StoredDesign {
  const { scene, plan, designBrandId } = tabOf(design, tabId)
  // The choice is kept in any case, also when nothing can be restyled yet.
  const chosen = withTab(design, tabId, { designBrandId: style?.id, missedBrandId: undefined })
  const { turn } = design
  // Without a style, with a turn at work on another tab, or with neither a turn nor a scene, there
  // is nothing to carry out now.
  if (!style || (turn ? turn.tabId !== tabId : !scene)) return chosen
  if (!turn && style.id === designBrandId && looksLike(plan, style)) return chosen
  const content = plan?.texts.language === 'de' ? `Nimm den Stil ${style.name}.` : `Use the style ${style.name}.`
  const takesOn: readonly Step[] = [creating, { waitMs: 600, do: 'carryOut', message: content, style: style.id }]
  // A turn that waits or has more to do than finish takes the style on before its end. If only the
  // finish is left, or no turn is there, a turn of its own is begun below.
  if (turn && (turn.awaits || turn.script[0]?.do !== 'finish'))
    return { ...chosen, turn: { ...turn, builds: true, script: beforeEnd(turn.script, ...takesOn) } }
  const said: Message = { role: 'user', content, tabId, internal: true }
  return begin(end(chosen, { label: 'Finished' }), said, { tabId, script: [checking, ...takesOn, finish] })
}

/** A style that has changed since, or that the design has left, can be chosen again. */
const looksLike = (plan: DesignPlan | undefined, { document }: StoredStyle): boolean =>
  plan?.style !== undefined &&
  isOfStyle(plan.palette) &&
  dequal(paletteOfStyle(document), plan.style.palette) &&
  dequal(document.logo.logos, plan.style.logos) &&
  isSetIn(document, plan.typefaces)

/** Choosing "auto" during a review approves it too. */
export function chooseMode(design: StoredDesign, mode: DesignMode): StoredDesign {
  if (design.designMode === mode) return design
  const changed = { ...design, designMode: mode }
  const { turn } = design
  if (mode !== 'auto' || !turn) return changed
  // Reviews still to come are dropped first. The turn keeps what it waits for, which approving
  // requires, and so goes on with a script that stops for no further review.
  const withoutReviews = { ...changed, turn: { ...turn, script: turn.script.filter((step) => step.do !== 'review') } }
  return turn.awaits === 'review' ? approve(withoutReviews, turn.tabId) : withoutReviews
}

/**
 * The same answers lead three ways: doubts about a change become wordings to carry out, a style
 * takes its name from them, and for a design they go into its plan. In each case the questionnaire
 * is closed and the answers are added as an internal message.
 */
export function answerQuestions(
  design: StoredDesign,
  { questionnaireId, answers }: Pick<PayloadOf<'answerQuestionnaire'>, 'questionnaireId' | 'answers'>,
  draft: Draft,
  store: Store,
): StoredDesign {
  const { questionnaire, turn } = design
  if (questionnaire?.id !== questionnaireId || !turn) throw new Refusal('These questions are no longer open.')
  // An answer may be one text, several or missing, and becomes a list either way. A skipped
  // question ends up with an empty list.
  const given = questionnaire.questions.map((question) => ({
    question,
    chosen: [answers[question.id] ?? []].flat().filter((said) => said !== skippedAnswerText),
  }))
  const said: Message = {
    role: 'user',
    content: given.map(({ question, chosen }) => `${question.title} ${chosen.join(', ') || 'Skipped'}`).join('\n'),
    tabId: turn.tabId,
    internal: true,
    choices: given.flatMap(({ question, chosen }) =>
      chosen.flatMap((label) => {
        // Words of the person’s own aren’t among the options, so their index is -1 and no picture
        // is found.
        const picture = question.images?.[question.options.indexOf(label)]
        return picture ? [{ url: picture.url, label }] : []
      }),
    ),
  }
  // The question’s id is its index among the doubts, and the option’s index picks the wording: the
  // second option of question "1" takes doubts[1].answers[1].
  if (turn.doubts) {
    const wordings = given.flatMap(({ question, chosen }) =>
      chosen.flatMap((said) => turn.doubts?.[Number(question.id)]?.answers[question.options.indexOf(said)] ?? []),
    )
    // What the person writes instead of choosing is a wish of its own.
    const written = given.flatMap(({ question, chosen }) => chosen.filter((said) => !question.options.includes(said)))
    const script = [...heeding(wordings, written.join('. '), languageOf(said.content)), ...turn.script]
    return begin({ ...design, questionnaire: undefined }, said, { ...turn, script })
  }
  const tab = tabOf(design, turn.tabId)
  if (tab.kind === 'style') {
    const [name] = given.flatMap(({ chosen }) => chosen)
    const called = name ? renamed(design, name, draft) : design
    return begin({ ...called, questionnaire: undefined }, said, {
      ...turn,
      script: answering(name ? `The style is called **${name}**.` : 'You can name the style whenever you like.'),
    })
  }
  const chosen = wordsChosen(questionnaire, answers)
  // Internal messages are passed over, as notes and answers are stored as the user’s too. What
  // remains last is what the person really wrote.
  const brief = design.messages.findLast(({ role, internal }) => role === 'user' && !internal)
  // With other words on it a design may have other pages, so it is planned anew.
  const { plan = tab.plan, script }: Script =
    chosen && brief ? firstBuild({ ...situationOf(design, tab, brief, draft, store), chosen }) : turn
  // Answers are worked into the plan one after another, each on the result of the one before. Once
  // there is no plan, the remaining answers are passed over.
  const answered = given.reduce(
    (changed, { question, chosen }) => chosen.reduce((each, said) => each && withAnswer(each, question, said), changed),
    plan,
  )
  const next = answered ? withTab(design, tab.id, planned(tab, answered)) : design
  return begin({ ...next, questionnaire: undefined }, said, { ...turn, script })
}

/** Carries out what the person has chosen; a "no" changes nothing. */
function heeding(wordings: readonly Wording[], message: string, language: Language): readonly Step[] {
  // A wording that neither replaces nor adds texts stands for "no". If no other is left and
  // nothing was written, the agent only confirms that all stays.
  const chosen = wordings.filter(({ texts, added }) => texts || added)
  if (chosen.length > 0 || message)
    return [checking, creating, { waitMs: 600, do: 'carryOut', message, wordings: chosen }]
  const { say } = speechIn(language)
  return [{ waitMs: 600, do: 'write', text: say('Then it stays as it is.', 'Dann bleibt es, wie es ist.') }]
}

/**
 * An answer to a card that is no longer there changes nothing, so answering twice does no harm.
 */
export function answerPermission(design: StoredDesign, card: string, outcome: PermissionOutcome): StoredDesign {
  const { turn } = design
  const answered = design.permissions.find(({ id }) => id === card)
  if (!answered || !turn) return design
  const permissions = design.permissions.filter((request) => request !== answered)
  const refused: Step = { waitMs: 0, do: 'write', text: `I go on without ${answered.tool}.` }
  // The turn waits until the last card is answered, while each answer already puts its step at the
  // front of the script. Of two cards, the one answered last is therefore carried out first.
  return {
    ...design,
    permissions,
    turn: {
      ...turn,
      awaits: permissions.length === 0 ? undefined : turn.awaits,
      script: [outcome === 'deny' ? refused : calling(answered), ...turn.script],
    },
  }
}

export function resumeAfterSignIn(design: StoredDesign, isSignedIn: boolean): StoredDesign {
  const { turn } = design
  if (turn?.awaits !== 'signIn') return design
  // Without signing in the turn still goes on, with its script reduced by what needs media.
  return goOn(design, { ...turn, script: isSignedIn ? turn.script : withoutMedia(turn.script) })
}

export function answerStyleCard(
  design: StoredDesign,
  cardId: string,
  answers: Readonly<Record<string, YesNo>>,
  draft: Draft,
): StoredDesign {
  if (design.turn && isRunning(design.turn)) throw new Refusal('The agent is still working on this design.')
  const isCard = (item: TimelineItem) => item.type === 'styleQuestions' && item.id === cardId
  // The card must still stand in one of the messages. It isn’t removed when answered but keeps the
  // answers, so it can be shown with them.
  if (!design.messages.some(({ timeline }) => timeline?.some(isCard)))
    throw new Refusal('These questions are no longer open.')
  const messages = design.messages.map((message) => ({
    ...message,
    timeline: message.timeline?.map((item) => (isCard(item) ? { ...item, answers } : item)),
  }))
  const { id: tabId, styleId = '' } = workingTab(design)
  const style = draft.style(styleId)
  // The decided style goes into the draft, not into the design that is returned. The design only
  // receives the marked card and a short turn that says thanks.
  putDocument(draft, style, decidedStyle(style.document, answers))
  const script = answering('Thank you. The style keeps to your answers, and so do the designs made with it.')
  return goOn({ ...design, messages }, { id: '', tabId, script })
}
