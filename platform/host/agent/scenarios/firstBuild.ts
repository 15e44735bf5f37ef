import { isDesignRequest } from 'renderer/rules'
import { serverMeant } from '../../connectors/callsFor'
import { withRoom } from '../../design/check/withRoom'
import { withMaterial } from '../../design/film/withMaterial'
import { longBriefText } from '../../design/plan/brief/briefText'
import { readLedger, toldIn } from '../../design/plan/brief/ledger'
import { readBrief } from '../../design/plan/brief/reading/readBrief'
import { sentencesOf } from '../../design/plan/brief/reading/wordsOf'
import { hasKind } from '../../design/plan/brief/vocabulary'
import { withPageForEach } from '../../design/plan/format/roomForPictures'
import { colorNamesOf, ownColorIn } from '../../design/plan/look/ownColors'
import { planForPhoto, planFromMessage } from '../../design/plan/planFromMessage'
import { rowsOf } from '../../design/plan/texts/rewritten'
import { secondsWanted } from '../../design/values/secondsIn'
import type { Script, Situation } from '../chooseScript'
import { readRequest } from '../requests/readRequest'
import { pictureRatios, usualPictures } from '../steps/mediaSteps'
import { answering, build, photoOffer, script, work } from './build'
import { leftOut } from './leftOut'
import { shortfall } from './shortfall'

/** Whether a message says what a design is about, so that it begins a new one. */
export const isBrief = (text: string): boolean => hasKind(text) && !planFromMessage(text).texts.isUntitled

/** Notes are read as if the person had written them below, without their marks for titles. */
export const withNotes = (text: string, notes: string): string =>
  [text, notes.replace(/^#+ /gm, '')].join('\n\n').trim()

/** An empty tab gets a design from any message but a plain question. */
export function firstBuild(situation: Situation): Script {
  const { tab, photo, logo, fonts, isManual, draft, chosen, scenarios } = situation
  const text = withNotes(situation.text, situation.notes)
  if (text.endsWith('?') && !isDesignRequest(text) && sentencesOf(text).length < 3)
    return {
      script: answering(
        'Tell me what you would like to have made, for whom, and what it should say. I’ll design it here.',
      ),
    }
  if (photo) {
    const plan = planForPhoto(text, photo.file, photo.name, photo.size)
    const isClear = readRequest(text, { plan, rows: rowsOf(plan) }).edits.length > 0
    const first = script((isClear || logo !== undefined) && { waitMs: 600, do: 'carryOut', message: text, logo })
    return build(plan, situation, { first, shortfall: isClear ? undefined : photoOffer(plan) })
  }
  const style = draft.findStyle(tab.designBrandId ?? '')
  const planned = planFromMessage(text, style?.document, chosen)
  const plan = withRoom(withPageForEach(withMaterial(planned, situation, secondsWanted(text)), text))
  const { rest: brief } = ownColorIn(longBriefText(text), style ? colorNamesOf(style.document) : {})
  // "Ask me" on a shirt is for the page, and who writes that people ask them wants no questions.
  const isAsked = /^(?:.*[.!?] )?(?:ask me|fragt? mich)(?!\p{L})/imu.test(toldIn(brief, readLedger(brief)))
  const asksAll = isAsked || scenarios.includes('questions') || text.split(/\s+/).length < 3
  const about = asksAll ? 'everything' : isManual && !plan.isPlain ? 'pictures' : undefined
  const unsure = readBrief(brief).unsure.map((phrase) => phrase.text)
  // A check wants to see the cards whatever there is.
  const server =
    serverMeant(situation.text, draft.settings.userServers)?.name ??
    (scenarios.includes('permission') ? 'notes' : undefined)
  const picturesFail = scenarios.includes('picturesFail')
  // Beside a page there is no room for many pictures, or for some that fail. In manual mode they are looked at by themselves.
  const hasSketch = !isManual && !picturesFail && pictureRatios(plan).length <= usualPictures
  const first = script(
    style && { waitMs: 0, do: 'takeStyle', style: style.id },
    (logo !== undefined || fonts.length > 0) && { waitMs: 0, do: 'carryOut', message: '', logo, fonts },
    // One card has all questions, and comes before anything is built.
    !chosen && (about || unsure.length > 0) && { waitMs: 600, do: 'ask', about, unsure },
    server !== undefined && { waitMs: 600, do: 'askPermission', server },
    { waitMs: 600, do: 'tellPlan' },
    hasSketch && { waitMs: 0, do: 'sketchPage' },
    scenarios.includes('signIn') && [work('Connecting your Brisel account'), { waitMs: 600, do: 'askSignIn' }],
  )
  const left = [shortfall(brief, plan, chosen), leftOut(plan, situation.attachments)].filter(Boolean).join(' ')
  return build(plan, situation, { first, picturesFail, shortfall: left })
}
