/**
 * Builds the HTML shell that the imitated pages share, and escapes text for it. `webPage` escapes
 * the title but inserts `content` as it is, so callers must pass their own values through `toHtml`
 * first.
 */
const MARKS: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/**
 * One pass over the text, so the "&" of a new "&lt;" isn't escaped again. Single quotes stay, so
 * attributes need double quotes.
 */
export const toHtml = (text: string) => text.replace(/[&<>"]/g, (mark) => MARKS[mark] ?? mark);

/**
 * `a.first` must follow `a.button`: both are equally specific, so the later colours win.
 */
const STYLE = `
  body { margin: 0; padding: 32px 24px; font: 16px/1.5 Helvetica, Arial, sans-serif; color: #111; }
  h1 { font-size: 22px; font-weight: 500; margin: 0 0 16px; }
  p { margin: 0 0 16px; overflow-wrap: anywhere; }
  small { color: #666; }
  a { color: inherit; }
  a.button, button { display: block; width: 100%; box-sizing: border-box; margin: 0 0 12px; padding: 14px;
    border: 1px solid #111; background: #fff; color: #111; font: inherit; text-align: center;
    text-decoration: none; cursor: pointer; }
  a.first { background: #111; color: #fff; }`;

/** A plain page. `content` is HTML. */
export const webPage = (title: string, content: string) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${toHtml(title)}</title>
<style>${STYLE}
</style>
</head>
<body>
<h1>${toHtml(title)}</h1>
${content}
</body>
</html>
`;
