import { setupFacts } from 'configurations'
import { isDesignRequest } from 'renderer/rules'
import { planForPhoto, planFromMessage } from '../../design/plan/planFromMessage'
import { typefacesOfStyle } from '../../design/plan/typefacesOfStyle'
import type { Script, Situation } from '../chooseScript'
import type { ClipMedia } from '../Turn'
import { script } from '../turns'
import { deliver, guidance, makeMedia, makePages, opening } from './build'
import { briefQuestions, imageryQuestion } from './questions'
import { answering, askingForTools } from './small'

/** An empty tab gets a design from any message but a plain question. */
export function firstBuild({ tab, text, pictures, photo, isManual, draft, plays }: Situation): Script {
  if (text.trim().endsWith('?') && !isDesignRequest(text))
    return {
      script: answering(
        'Tell me what you would like to have made, for whom, and what it should say. I’ll design it here.',
      ),
    }

  if (photo) {
    const plan = planForPhoto(text, photo.file, photo.name, photo.size)
    return { plan, script: script(guidance, makePages(0, 1), deliver(plan)) }
  }
  const style = tab.designBrandId ? draft.findStyle(tab.designBrandId)?.document : undefined
  const drawn = planFromMessage(text, style)
  const typefaces = style ? typefacesOfStyle(style, drawn.typefaces) : drawn.typefaces
  const plan = { ...drawn, typefaces, pictures }
  const pages = plan.pages.length
  const asksAll = plays('questions', /\bask me\b|\bfrag(?:e|t)? mich\b/i) || text.trim().split(/\s+/).length < 3
  const server = draft.settings.userServers.find(
    ({ name, enabled }) => enabled && text.toLowerCase().includes(name.toLowerCase()),
  )
  const usesTools = plays('permission', /\buse my tools\b/i) || server
  return {
    plan,
    script: script(
      guidance,
      asksAll || isManual ? { waitMs: 600, do: 'ask', questions: asksAll ? briefQuestions : [imageryQuestion] } : [],
      usesTools ? askingForTools(server?.name ?? draft.settings.userServers[0]?.name ?? 'notes') : [],
      opening(plan),
      plays('signIn')
        ? [
            { waitMs: 600, do: 'work', label: 'Connecting your Brisel account' },
            { waitMs: 600, do: 'askSignIn' },
          ]
        : [],
      makeMedia({
        given: pictures.length,
        retries: plays('retry', /\btry again\b/i),
        clips: plays('media')
          ? allClips
          : setupFacts[plan.setup].kind === 'film'
            ? ['video', ...(plan.sounds ?? [])]
            : [],
      }),
      isManual ? reviewedPages(pages) : makePages(0, pages),
      deliver(plan),
    ),
  }
}

/** The person approves the pictures, and the first page before the others follow it. */
const reviewedPages = (pages: number) =>
  script(
    { waitMs: 900, do: 'review', kind: 'images' },
    makePages(0, 1, 2000),
    pages === 1 ? [] : [{ waitMs: 300, do: 'review', kind: 'first_page' }, ...makePages(1, pages)],
  )

const allClips: readonly ClipMedia[] = ['video', 'speech', 'music', 'sound']
