/** The page comes from a server: none of its scripts run. */
const SANDBOX = 'allow-same-origin allow-modals';

const printPage = (html: string, name = ''): Promise<boolean> =>
  new Promise((resolve) => {
    const frame = document.createElement('iframe');
    frame.style.cssText = 'position:fixed;width:0;height:0;border:0';
    frame.setAttribute('sandbox', SANDBOX);
    frame.srcdoc = html;
    frame.onload = () => {
      const page = frame.contentWindow;
      if (name && frame.contentDocument) frame.contentDocument.title = name;
      // Removed at once, the frame would be gone before some browsers have printed it.
      page?.addEventListener('afterprint', () => frame.remove());
      page?.print();
      resolve(true);
    };
    document.body.appendChild(frame);
  });

/** A browser makes the PDF file in its own print window, under the page's title. The page itself says how large it is. */
export const sharePdf = (name: string, html: string, _size?: object): Promise<boolean> =>
  printPage(html, name);
export const savePdf = sharePdf;
