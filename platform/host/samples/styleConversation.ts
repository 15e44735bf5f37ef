/*
 * Builds a finished exchange of two messages about a style, written out by hand rather than played
 * by the agent. It opens on a tab of that style and ends with questions that have no answer yet.
 * Times are counted back from now, and the caller moves the whole design into the past.
 */
import type { Message, TimelineItem } from 'renderer/bridge'
import { newDesign, newStyleTab } from '../store/changes'
import type { StoredDesign, StoredStyle } from '../store/records'

/** How a style came about: its sources, what the agent asks about it, and the fonts that it can't include. */
export function styleConversation(style: StoredStyle): StoredDesign {
  const { name, document } = style
  const tab = newStyleTab(style, { id: '5eed0000-0020-4000-8000-00000000001f' })
  // Read once, so that the times fit together: the turn starts 96 seconds before its end, the
  // activity follows 6 seconds later, and the last message falls on the end itself.
  const now = Date.now()
  const asked: Message = {
    role: 'user',
    tabId: tab.id,
    content: 'Here are our guidelines. Please keep the low sun rare: one small thing on a page.',
  }
  // The name and the missing fonts come from the style, but the numbers of colours, typefaces and
  // logos are plain text. Whoever changes the sample style has to change them too.
  const timeline: readonly TimelineItem[] = [
    { type: 'activity', label: 'Reading design guidance', at: now - 90_000 },
    {
      type: 'text',
      text: `I read your guidelines into **${name}**: four colour families, two typefaces and three logos.`,
    },
    {
      type: 'styleQuestions',
      id: 'tidewater-questions',
      questions: [
        {
          id: 'dark',
          title: 'Should posters for the evening use the dark scheme?',
          note: 'The guidelines only show it on the website.',
          yes: 'Yes, use it',
          no: 'Keep them light',
        },
        { id: 'fullStop', title: 'Do headlines end with a full stop?', yes: 'They do', no: 'Never' },
      ],
    },
    { type: 'styleFonts', id: 'tidewater-fonts', fonts: document.missingFonts },
  ]
  // The content is empty because all that the agent says lies in the timeline.
  const answer: Message = {
    role: 'assistant',
    content: '',
    tabId: tab.id,
    timeline,
    progress: { label: 'Finished', startedAt: now - 96_000, finishedAt: now, effort: 'medium', tokens: 21_400 },
  }
  return newDesign(name, tab, {
    id: '5eed0000-0020-4000-8000-000000000010',
    messages: [asked, answer],
    modelKey: 'claude:sonnet',
    lastMessageAt: now,
  })
}
