/** Scripts are blocked, because the page comes from a server. */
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
      // Some browsers still need the frame after `print()` has returned.
      page?.addEventListener('afterprint', () => frame.remove());
      page?.print();
      resolve(true);
    };
    document.body.appendChild(frame);
  });

export const sharePdf = (name: string, html: string, _size?: object): Promise<boolean> =>
  printPage(html, name);
export const savePdf = sharePdf;
