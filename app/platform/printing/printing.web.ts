export const printPage = (html: string): Promise<boolean> =>
  new Promise((resolve) => {
    const frame = document.createElement('iframe');
    frame.style.cssText = 'position:fixed;width:0;height:0;border:0';
    frame.srcdoc = html;
    frame.onload = () => {
      frame.contentWindow?.print();
      frame.remove();
      resolve(true);
    };
    document.body.appendChild(frame);
  });
