/** For browsers only. Adds the styles to the page, unless it already has those with this id. */
export const addStyleSheet = (id: string, css: string): void => {
  if (document.getElementById(id)) return;
  const style = document.head.appendChild(document.createElement('style'));
  style.id = id;
  style.textContent = css;
};
