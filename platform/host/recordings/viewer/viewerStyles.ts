/** The frame has the window's colours and nothing else of its look. */
export const viewerStyles = `
:root {
  --edit: light-dark(#4b63d8, #8397ff);
  --image: light-dark(#c04f95, #e57fbe);
  --guidance: light-dark(#a7792b, #d6a655);
  --check: light-dark(#23927f, #4cc5ae);
  --waiting: light-dark(#d08a16, #f0b24a);
  --error: light-dark(#d54343, #ff7474);
  --other: light-dark(#8c8c96, #9d9da8);
  --milestone: light-dark(#7a2c5c, #a3568a);
  --accent: light-dark(#002de0, #99b9ff);
  color-scheme: var(--shell-color-scheme);
}
* { box-sizing: border-box; margin: 0; padding: 0; }
body {
  max-width: 1080px;
  margin: 0 auto;
  padding: 8px 24px 24px;
  background: var(--shell-surface);
  color: var(--shell-text);
  font: 13px/20px Inter, system-ui, sans-serif;
  -webkit-font-smoothing: antialiased;
  cursor: default;
  user-select: none;
}
html { background: var(--shell-surface); scrollbar-width: thin; scrollbar-color: color-mix(in srgb, var(--shell-text) 22%, transparent) transparent; }
section { padding: 0 0 28px; }
header {
  position: sticky;
  top: 0;
  z-index: 2;
  display: flex;
  gap: 12px;
  align-items: baseline;
  padding: 12px 0 8px;
  background: var(--shell-surface);
}
h2 { font-size: 15px; font-weight: 580; line-height: 22px; letter-spacing: -0.006em; }
header span, small, time, footer, .nothing { color: var(--shell-muted); font-variant-numeric: tabular-nums; }
header span, footer, small { font-size: 12px; line-height: 16px; }
blockquote {
  width: fit-content;
  max-width: 72ch;
  margin-bottom: 16px;
  padding: 8px 12px;
  border-radius: 12px;
  background: var(--shell-bubble);
  white-space: pre-line;
  overflow-wrap: anywhere;
  user-select: text;
}
.line { margin-bottom: 12px; }
.milestones { position: relative; height: 22px; }
.milestones:empty { display: none; }
.milestones button {
  position: absolute;
  top: 2px;
  width: 16px;
  height: 18px;
  margin-left: -8px;
  border: 0;
  background: none;
}
.milestones button::before {
  content: "";
  position: absolute;
  inset: 4px 3px;
  border-radius: 2px;
  background: var(--milestone);
  transform: rotate(45deg);
  transition: scale 110ms;
}
.milestones button[data-approx="true"]::before {
  background: none;
  box-shadow: inset 0 0 0 1.5px var(--milestone);
}
.milestones button:is(:hover, :focus-visible, [aria-pressed="true"])::before { scale: 1.35; }
.segments { display: flex; gap: 1px; height: 8px; overflow: hidden; border-radius: 4px; }
.segments i { flex: 0 0 2px; background: var(--kind); opacity: 0.72; }
.segments i.is-chosen { opacity: 1; box-shadow: inset 0 0 0 2px var(--shell-text); }
[data-kind="edit"] { --kind: var(--edit); }
[data-kind="image"] { --kind: var(--image); }
[data-kind="guidance"] { --kind: var(--guidance); }
[data-kind="check"] { --kind: var(--check); }
[data-kind="waiting"] { --kind: var(--waiting); }
[data-kind="error"] { --kind: var(--error); }
[data-kind="other"] { --kind: var(--other); }
ol { list-style: none; }
li button {
  display: grid;
  grid-template-columns: 36px 12px minmax(0, 1fr) auto;
  column-gap: 8px;
  align-items: center;
  width: calc(100% + 16px);
  min-height: 32px;
  margin: 0 -8px;
  padding: 6px 8px;
  border: 0;
  border-radius: 8px;
  background: none;
  color: inherit;
  font: inherit;
  text-align: start;
}
li button:hover { background: color-mix(in srgb, var(--shell-text) 5%, transparent); }
li button[aria-current="step"] { background: color-mix(in srgb, var(--shell-text) 9%, transparent); }
li time { font-size: 12px; text-align: end; }
li b { width: 8px; height: 8px; border-radius: 50%; background: var(--kind); }
.pictures { display: flex; flex-wrap: wrap; gap: 8px; grid-column: 3; grid-row: 2; padding: 6px 0 4px; }
.pictures img {
  height: 72px;
  min-width: 24px;
  max-width: 180px;
  border-radius: 6px;
  background: var(--shell-bubble);
  object-fit: cover;
  box-shadow: 0 0 0 1px var(--shell-border);
}
:focus-visible { outline: 2px solid var(--accent); outline-offset: 1px; }
footer { padding-top: 12px; border-top: 1px solid var(--shell-border); }
.nothing { padding: 24vh 0; text-align: center; }
@media (prefers-reduced-motion: reduce) { * { transition: none !important; } }
`
