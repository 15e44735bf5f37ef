/*
 * Draws one clip of the timeline in as much detail as its props ask for. Without detail it is a
 * bare outline that still takes focus and keys; otherwise ClipFace adds handlers, trim handles,
 * labels and a picture. ClipFace computes once whether signs are shown and passes that to
 * ClipBody, so that corner and body agree. Selection is read from the engine, not kept in React
 * state, and changed through selectClip and onClipKeyDown.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { findVideoFill } from 'editor-kit/ui/clips'
import { formatDuration, isAudioBlock, isGroupBlock, isWrittenBlock } from 'editor-kit/ui/design-rules'
import { Icon, TimelineClip, type TimelineContentProps } from 'editor-kit/ui/design-system'
import { useEditorEngine, useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign } from 'editor-kit/ui/frame'
import type { ClipContextMenuValue } from '../clip-menu/ClipContextMenu'
import { AudioWaveIcon } from './AudioWaveIcon'
import { ClipOptions } from './ClipOptions'
import { audioClipFacts, blockDisplayName, reachedLimits, visualClipFacts } from './clipFacts'
import { GroupToggle } from './GroupToggle'
import { StillClipThumbnail } from './pictures/StillClipThumbnail'
import { VideoClipFilmstrip } from './pictures/VideoClipFilmstrip'
import { onClipKeyDown, selectClip } from './selectClip'

export interface VideoTimelineClipProps extends TimelineContentProps {
  readonly block: BlockId
  /**
   * Only handed on to ClipOptions, which falls back to 'overlay' when it is missing.
   */
  readonly clipType?: ClipContextMenuValue['clipType']
  readonly className?: string
  /** For groups that can show their members. */
  readonly isGroupOpen?: boolean
  /**
   * Without it a group shows no toggle, even if isGroupOpen is set.
   */
  readonly onToggleGroup?: () => void
}

/** A clip on a row of the timeline, as it can be seen, selected, moved and trimmed. */
export const VideoTimelineClip = (props: VideoTimelineClipProps) =>
  props.detail === 'none' ? <ClipOutline {...props} /> : <ClipFace {...props} />

/**
 * The length is the difference of both times: a clip from 2 to 5 is announced with its name and a
 * length of 3, as formatDuration writes it.
 */
const nameAndLength = (name: string, { timeBegin, timeEnd }: TimelineContentProps) =>
  `${name}, ${formatDuration(timeEnd - timeBegin, true).timeString}`

/** All that the keyboard needs of a clip out of sight. It reads nothing that it would have to follow. */
function ClipOutline(props: VideoTimelineClipProps) {
  const { block, className } = props
  const engine = useEditorEngine()
  const trelvo = useEditorSDK()
  // This component doesn't follow the design, so it can be drawn with a block that is already
  // gone. The check has to come before the other reads of the block.
  if (!engine.block.isValid(block)) return null
  return (
    <TimelineClip
      id={`clip-${block}`}
      className={className}
      isSelected={engine.block.isSelected(block)}
      tabIndex={engine.block.isAllowedByScope(block, 'editor/select') ? 0 : undefined}
      aria-label={nameAndLength(blockDisplayName(engine, trelvo, block), props)}
      onKeyDown={(event) => onClipKeyDown(engine, block, event)}
    />
  )
}

const ClipFace = followsDesign<VideoTimelineClipProps>(function ClipFace(props) {
  const { engine, block, element, clipType, className, isGroupOpen, onToggleGroup } = props
  const { moveRef, trimLeftRef, trimRightRef } = props
  const trelvo = useEditorSDK()
  const name = blockDisplayName(engine, trelvo, block)
  const isSelected = engine.block.isSelected(block)
  const isSelectable = engine.block.isAllowedByScope(block, 'editor/select')
  const isAudio = isAudioBlock(engine, block)
  const isGroup = isGroupBlock(engine, block)
  // Pictured clips are those with neither sound nor text as their content. At 'narrow' detail an
  // unselected one drops its signs and keeps its picture, while an unselected audio or text clip
  // keeps its signs, as its body would be empty without them.
  const isPictured = !isAudio && !isWrittenBlock(engine, block)
  // What is selected is worked on, also by keyboard alone.
  const hasSigns = isSelected || props.detail === 'full' || (props.detail === 'narrow' && !isPictured)
  // False without signs, which leaves out the whole corner, including the group toggle, and spares
  // reading the facts.
  const facts = hasSigns && (isAudio ? audioClipFacts : visualClipFacts)(engine, block)
  // False for a clip that can't be selected. Spreading false adds nothing, so such a clip gets no
  // tab stop, label, key or pointer handlers, nor the ref for moving.
  const handling = isSelectable && {
    moveRef,
    tabIndex: 0,
    'aria-label': nameAndLength(name, props),
    onKeyDown: (event: React.KeyboardEvent) => onClipKeyDown(engine, block, event),
    onPointerDown(event: React.PointerEvent) {
      // Mouse and pen select on press, before a drag can start. Button 1, the middle one, is left
      // out, and touch waits for the click.
      if (event.button !== 1 && event.pointerType !== 'touch') selectClip(engine, block, event.shiftKey)
    },
    // A finger may have come to scroll.
    onClick({ nativeEvent, shiftKey }: React.MouseEvent) {
      // Only touch is handled here, because other pointers have selected on press already; doing
      // it again would repeat the selection with the same shift key.
      if ((nativeEvent as PointerEvent).pointerType === 'touch') selectClip(engine, block, shiftKey)
    },
  }
  return (
    <TimelineClip {...handling} id={`clip-${block}`} className={className} isSelected={isSelected} isPlain={!hasSigns}>
      {hasSigns && isSelectable && !isGroup && (
        <TimelineClip.TrimHandles
          show="both"
          trimLeftRef={trimLeftRef}
          trimRightRef={trimRightRef}
          {...reachedLimits(engine, block, element)}
        />
      )}
      {facts && (
        <TimelineClip.Meta>
          {isGroup && onToggleGroup && <GroupToggle name={name} isOpen={isGroupOpen} onToggle={onToggleGroup} />}
          <TimelineClip.MetaLabel show="selected">
            {formatDuration(props.timeEnd - props.timeBegin, true).timeString}
          </TimelineClip.MetaLabel>
          {facts.icons.map((icon) => (
            <TimelineClip.MetaIcon key={icon}>
              <Icon icon={icon} />
            </TimelineClip.MetaIcon>
          ))}
          {isAudio && <TimelineClip.MetaLabel>{name}</TimelineClip.MetaLabel>}
          {facts.speed && <TimelineClip.MetaLabel>{facts.speed}</TimelineClip.MetaLabel>}
        </TimelineClip.Meta>
      )}
      <ClipBody {...props} hasSigns={hasSigns} />
      {isSelected && <ClipOptions block={block} clipType={clipType} />}
    </TimelineClip>
  )
})

interface ClipBodyProps extends VideoTimelineClipProps {
  readonly engine: TrelvoEngine
  /**
   * Passed down rather than worked out again, as it depends on selection and detail together.
   */
  readonly hasSigns: boolean
}

function ClipBody(props: ClipBodyProps) {
  const { engine, block, height, isGroupOpen, hasSigns } = props
  // The order of these checks matters: sound and text are settled first, then a video fill gets
  // its filmstrip, and whatever remains gets a still picture.
  if (isAudioBlock(engine, block))
    return (
      hasSigns && (
        <TimelineClip.Atlas>
          <AudioWaveIcon />
        </TimelineClip.Atlas>
      )
    )
  if (isWrittenBlock(engine, block)) return hasSigns && <WrittenWords block={block} />
  if (findVideoFill(engine, block) !== undefined) return <VideoClipFilmstrip {...props} />
  // An open group shows its members as rows below, so it has no thumbnail of its own.
  return isGroupOpen ? null : <StillClipThumbnail block={block} height={height} />
}

/**
 * Follows the design by itself, as it reads the text from the engine.
 */
const WrittenWords = followsDesign<WordsProps>(function WrittenWords({ engine, block }) {
  return <TimelineClip.Description>{engine.block.getString(block, 'text/text')}</TimelineClip.Description>
})

interface WordsProps {
  readonly block: BlockId
}
