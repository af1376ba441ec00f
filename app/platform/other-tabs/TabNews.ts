export type TabNews = 'signed-out';
