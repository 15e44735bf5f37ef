/*
 * Turns the items of a turn into a column of prose, steps, notes and cards, choosing a component
 * by `item.type`. Only the last item is affected by `endsLive` and by the change to final prose,
 * so earlier ones can keep their drawing through `memo` while the turn grows.
 */
import { memo } from 'react'
import type { Time, YesNo } from 'renderer/bridge'
import { RegionErrorBoundary } from 'renderer/interface'
import { FontsCard } from '../fonts/FontsCard'
import type { ShownItem } from '../message/readTurn'
import { MarkdownProse } from '../prose/MarkdownProse'
import { Scorecard } from '../quality-check/Scorecard'
import { StyleQuestionsCard } from '../style-questions/StyleQuestionsCard'
import { ActivityStep } from './ActivityStep'
import { TabNote } from './TabNote'
import './timeline.css'

interface TimelineProps {
  readonly items: readonly ShownItem[]
  readonly running: boolean
  /** The last item is the step that the agent is at. */
  readonly endsLive: boolean
  readonly startedAt: Time | null
  readonly knownTabs: ReadonlySet<string>
  readonly onShowTab: (tabId: string) => void
  readonly onAnswerCard?: (cardId: string, answers: Readonly<Record<string, YesNo>>) => Promise<unknown>
  readonly cardsDisabled: boolean
}

/** What the agent wrote and did, in order. Items are only ever added at the end, so their place is their identity. */
export function Timeline({ items, running, endsLive, startedAt, ...context }: TimelineProps) {
  // As a const it stays narrowed inside the arrow function that passes the answers on.
  const { onAnswerCard } = context
  const draw = (item: ShownItem, index: number) => {
    const last = index === items.length - 1
    switch (item.type) {
      case 'text':
        // Empty text draws nothing but still takes up its index, so the keys of later items don't
        // shift. The last text counts as final only once the turn has stopped running.
        return item.text && <Writing key={index} text={item.text} final={last && !running} />
      case 'activity':
        // Gets plain values instead of the item, so that the shallow comparison of `memo` holds
        // even when the item object is new. A missing time becomes null, which the step checks
        // for.
        return (
          <ActivityStep
            key={index}
            label={item.label}
            at={item.at ?? null}
            turnStartedAt={startedAt}
            live={last && endsLive}
          />
        )
      case 'tab':
        // The set is asked here, so a note sees only a boolean and isn't redrawn when other tabs
        // come or go.
        return <TabNote key={index} note={item} known={context.knownTabs.has(item.tabId)} onShow={context.onShowTab} />
      case 'scorecard':
        return <Scorecard key={index} card={item} />
      case 'styleQuestions':
        // Answers are blocked while the turn runs. Without `onAnswerCard` the card gets no handler
        // either and stays read-only.
        return (
          <RegionErrorBoundary key={index} name="the style card" resetKey={item.id} compact>
            <StyleQuestionsCard
              card={item}
              disabled={running || context.cardsDisabled}
              onAnswer={onAnswerCard && ((answers) => onAnswerCard(item.id, answers))}
            />
          </RegionErrorBoundary>
        )
      case 'styleFonts':
        return (
          <RegionErrorBoundary key={index} name="the fonts card" resetKey={item.id} compact>
            <FontsCard card={item} />
          </RegionErrorBoundary>
        )
      default:
        // Fails to compile when a new item type has no case above. At run time an unknown type
        // draws nothing.
        item satisfies never
        return null
    }
  }
  return <div className="chat-timeline">{items.map(draw)}</div>
}

/**
 * Both props are primitives, so finished prose isn't parsed as Markdown again each time the
 * timeline renders. The text and its class are the only reasons to redraw.
 */
const Writing = memo(function Writing({ text, final }: { readonly text: string; readonly final: boolean }) {
  return (
    <div className={final ? 'chat-response-final' : 'chat-response-update'}>
      <MarkdownProse text={text} />
    </div>
  )
})
