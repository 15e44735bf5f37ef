/*
 * Shows cards and their neighbouring boxes in the states worth comparing. Two colours become a
 * gradient in a data URL, so that picture needs no network. `Sized` puts it on a card of fixed
 * width, and the single-card states differ only in the props they pass; the banners, one avatar
 * and the content box reuse the same picture.
 */
import type { CSSProperties } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { Avatar } from '../avatar'
import { CodeBlock, ContentBox, InteractiveBox } from '../box'
import { LayoutEdge } from '../layout'
import { BannerCard, Card, type CardProps } from '.'

/**
 * Needs exactly two colours with one space between them: their positions 0 and 1 serve directly as
 * the gradient's offsets, so '#ffd9a0 #5b5bd6' runs from the first at the left to the second at
 * the right. Encoding is required because a bare # in a data URL would start its fragment.
 */
const picture = (colors: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="160" height="120"><defs><linearGradient id="g">${colors
      .split(' ')
      .map((color, position) => `<stop offset="${position}" stop-color="${color}"/>`)
      .join('')}</linearGradient></defs><rect width="160" height="120" fill="url(#g)"/></svg>`,
  )}`
const dawn = picture('#ffd9a0 #5b5bd6')

/**
 * The props are spread after the defaults, so a state can replace the picture or, with
 * `backgroundImage={undefined}`, drop it.
 */
const Sized = ({ width = 88, ...card }: CardProps & { width?: number }) => (
  <div style={{ width }}>
    <Card backgroundImage={dawn} aria-label="Dawn" {...card} />
  </div>
)

const row: CSSProperties = { display: 'flex', gap: 6 }

/**
 * The missing image is a data URL whose content is no PNG, so it fails without the network.
 */
export default {
  part: 'Cards and boxes',
  states: {
    card: <Sized />,
    active: <Sized isActive />,
    disabled: <Sized isDisabled />,
    contain: <Sized backgroundType="contain" />,
    short: <Sized height={Card.Height.Short} />,
    'extra short, with text': (
      <Sized height={Card.Height.ExtraShort} backgroundImage={undefined}>
        Headline
      </Sized>
    ),
    'image is missing': <Sized backgroundImage="data:image/png,none" />,
    banner: (
      <div style={{ display: 'grid', gap: 6, width: 180 }}>
        {[false, true].map((isActive) => (
          <BannerCard key={String(isActive)} isActive={isActive} backgroundImage={dawn} aria-label="Dawn">
            <BannerCard.Label>Dawn</BannerCard.Label>
          </BannerCard>
        ))}
      </div>
    ),
    avatars: (
      <div style={row}>
        <Avatar url={dawn} alt="Dawn" />
        <Avatar alt="blue sky" />
        <Avatar alt="sky" variant={Avatar.Variant.Rounded} />
        <Avatar>3</Avatar>
      </div>
    ),
    'content box': (
      <div style={{ width: 220 }}>
        <InteractiveBox>
          <ContentBox size="small">
            <ContentBox.Background.Image url={dawn} checkered />
            <LayoutEdge.Edge>
              <LayoutEdge.Edge.BottomRight>
                <InteractiveBox.Overlay>
                  <ContentBox.InteractionElement icon="@zelvan/Replace">Replace</ContentBox.InteractionElement>
                </InteractiveBox.Overlay>
              </LayoutEdge.Edge.BottomRight>
            </LayoutEdge.Edge>
          </ContentBox>
        </InteractiveBox>
      </div>
    ),
    'see-through colour': (
      <div style={{ width: 104 }}>
        <ContentBox size="square">
          <ContentBox.Background.Color color="rgb(91 91 214 / 0.4)" checkered />
        </ContentBox>
      </div>
    ),
    code: (
      <div style={{ width: 220 }}>
        <CodeBlock aria-label="Settings" value={'{\n  "page": { "width": 1080 }\n}'} />
      </div>
    ),
  },
} satisfies Specimens
